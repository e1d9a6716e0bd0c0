/*
 * Creates notifications and serves them to their receivers. Other features call `notify`, which
 * applies the receiver's blocks and settings, stores the notification if the app lists it, and
 * sends it live. The queries and the mutation work on the stored ones of the viewer, and the type
 * resolvers add names, pictures and relations when a notification is read, so a changed username
 * shows up in old notifications too.
 */
import type { Data } from '../../data/data.ts';
import {
  type Action,
  addNotification,
  noParty,
  type Notification,
  type NotificationParty,
  type NotificationKind,
  partyType,
} from '../../data/notifications.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import type { Services } from '../../services.ts';

/** Only sent live, but not stored: the app's list doesn't show them, so they must not count as unread. */
const unlistedActions: Action[] = ['message', 'comment_reaction'];

type NewNotification = NotificationKind & {
  fromId: string;
  receiverId: string;
  /** The banner's text. */
  message: string;
  /**
   * What the notification is about. An omitted party becomes `noParty`, so the fields sent live
   * are always filled from an object.
   */
  source?: NotificationParty;
  subSource?: NotificationParty;
};

/** Notifies a person of another person's action, unless they have blocked that person or silenced this kind. */
export function notify({ data, live }: Services, notification: NewNotification) {
  const {
    action,
    fromId,
    receiverId,
    message,
    setting,
    source = noParty,
    subSource = noParty,
  } = notification;
  const receiver = data.people.get(receiverId);
  const sender = data.people.get(fromId);
  // Nobody is notified of their own action, and an unknown sender or receiver is skipped silently
  // instead of failing the caller's action.
  if (!receiver || !sender || fromId === receiverId) return;
  // A kind without a `setting` can't be switched off; just a block stops it.
  if (data.blocks.has(receiverId, fromId) || (setting && receiver.disabledNotifications.has(setting))) return;
  if (!unlistedActions.includes(action))
    addNotification(data, { receiverId, fromId, action, source, subSource });
  // Runs for unlisted actions too, since this is their only delivery.
  live.notify(receiverId, {
    action,
    title: sender.username,
    message,
    fromId,
    fromType: partyType.user,
    sourceId: source.id,
    sourceType: source.type,
    subSourceId: subSource.id,
    subSourceType: subSource.type,
  });
}

const notificationsOf = (data: Data, id: string) =>
  data.notifications.filter(({ receiverId }) => receiverId === id);

function describePerson({ data, absoluteUrl }: Context, id: string, relation = false) {
  // Falls back to empty texts for an id without a person, as with notifications that have no
  // sender.
  const { username = '', profileImage = '' } = data.people.get(id) ?? {};
  return { id, type: partyType.user, name: username, avatar: absoluteUrl(profileImage), relation };
}

const createPartyResolver =
  (field: 'source' | 'subSource') =>
  (notification: Notification, _: unknown, { absoluteUrl }: Context) => ({
    ...notification[field],
    avatar: absoluteUrl(notification[field].avatar),
    relation: false,
  });

export const notifications: Resolvers = {
  queries: {
    // Pages start at the end of the stored list.
    notificationGet: ({ cursor }: { cursor: Cursor }, { data, viewer }) =>
      pageOf(notificationsOf(data, viewer.id).toReversed(), cursor),
    notificationGetUnreadCount: (_, { data, viewer }) => ({
      count: notificationsOf(data, viewer.id).filter(({ readAt }) => readAt === null).length,
    }),
  },

  mutations: {
    markAllNotificationsAsRead(_, { data, viewer }) {
      // `??=` keeps the time at which a notification was first read.
      for (const notification of notificationsOf(data, viewer.id)) notification.readAt ??= data.now();
      return done;
    },
  },

  types: {
    Notification: {
      fromInfo({ fromId, action, source }: Notification, _, context) {
        const { data, viewerId } = context;
        // For an invitation, tells whether the viewer is already in the circle; otherwise, whether
        // the viewer follows the sender. A circle that no longer exists gives undefined, which
        // `describePerson` turns into false.
        const relation =
          action === 'user_invited_to_a_circle'
            ? data.circles.get(source.id)?.members.has(viewerId)
            : data.follows.has(viewerId, fromId);
        return describePerson(context, fromId, relation);
      },
      receiverInfo: ({ receiverId }: Notification, _, context) => describePerson(context, receiverId),
      sourceInfo: createPartyResolver('source'),
      subSourceInfo: createPartyResolver('subSource'),
      imageURL: ({ source }: Notification, _, { absoluteUrl }) => absoluteUrl(source.avatar),
    },
  },
};
