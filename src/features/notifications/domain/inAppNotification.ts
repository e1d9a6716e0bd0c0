import { readBool, readObject, readText, type JsonObject } from '../../../core/json';
import { parseNotificationType, type NotificationType } from '../../../core/live/PushPayload';
import type { Id } from '../../../core/paging';

/** A user, circle or post in a notification. Its name may be outdated. */
interface NotificationParty {
  readonly id: Id;
  readonly name: string;
  readonly avatar: string;
}

/** Types that the list doesn't show. Those that this version of the app doesn't know are parsed as "unknown". */
const unlistedTypes = ['comment_reaction', 'message', 'message_reply', 'unknown'] as const;
type ListedType = Exclude<NotificationType, (typeof unlistedTypes)[number]>;

/** An entry in the list of notifications. */
export interface InAppNotification<Type extends NotificationType = ListedType> {
  readonly id: Id;
  readonly type: Type;
  /** The user who caused it. */
  readonly from: NotificationParty;
  /** What it is about, such as a post. `subSource` is a part of that, such as a comment. */
  readonly source: NotificationParty;
  readonly subSource: NotificationParty;
  /** True if the user already follows back, or has joined the circle. */
  readonly isActionDone: boolean;
}

const partyFields = 'id type name avatar';

export const notificationFields = `id fromInfo { ${partyFields} relation } receiverInfo { ${partyFields} }
  sourceInfo { ${partyFields} } subSourceInfo { ${partyFields} } action readAt imageURL createdAt`;

export const parseNotification = (json: JsonObject): InAppNotification<NotificationType> => ({
  id: readText(json, 'id'),
  type: parseNotificationType(json),
  from: parseParty(readObject(json, 'fromInfo')),
  source: parseParty(readObject(json, 'sourceInfo')),
  subSource: parseParty(readObject(json, 'subSourceInfo')),
  isActionDone: readBool(readObject(json, 'fromInfo'), 'relation'),
});

export const hasListedType = (
  notification: InAppNotification<NotificationType>,
): notification is InAppNotification => !unlistedTypes.some((type) => type === notification.type);

const parseParty = (json: JsonObject): NotificationParty => ({
  id: readText(json, 'id'),
  name: readText(json, 'name'),
  avatar: readText(json, 'avatar'),
});
