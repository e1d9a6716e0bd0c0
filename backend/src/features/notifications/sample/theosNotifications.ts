/*
 * Builds sample data in which Theo has a notification of each kind that the app lists.
 * `addTheosNotifications` creates a circle and a post to refer to, then turns a table of senders,
 * actions and parties into stored notifications. It expects Ann, Ben and Theo to exist already, so
 * `theosNotifications` adds them first. Ids come from names and times from the clock of the data,
 * which keeps the result repeatable.
 */
import { addCircle, addToCircle } from '../../../data/circles.ts';
import {
  type Action,
  addNotification,
  noParty,
  type NotificationParty,
  partyType,
} from '../../../data/notifications.ts';
import { daysAgo, minutesAgo } from '../../../sample/ago.ts';
import { circleId } from '../../../sample/circles.ts';
import { addTownPeople, personId } from '../../../sample/people.ts';
import { addPosts, photo, picture, postId } from '../../../sample/posts.ts';
import type { Scenario } from '../../../sample/Scenario.ts';
import { sampleId } from '../../../sample/sampleId.ts';
import { twoMembers } from '../../../sample/twoMembers.ts';
import { notificationPartyForCircle } from '../../circles/circles.ts';

/**
 * The first rows of the table stay unread, so their order matters.
 */
const unreadCount = 5;

/** Gives Theo notifications of all kinds, two of them invitations to the same circle. Those by Ombrel have no sender. */
export const addTheosNotifications: Scenario = ({ data }) => {
  const name = 'tin boat club';
  const club = addCircle(data, {
    id: circleId(name),
    chatId: sampleId('chat', name),
    name,
    description: 'small boats, large stories',
    image: '⛵',
    coverImageFile: `/media/scenes/${encodeURIComponent(name)}/1200x600.webp`,
    group: sampleId('group', 'outdoors'),
    createdAt: daysAgo(data, 200),
  });
  // Theo is left out, so the invitations below are still open for him.
  for (const username of ['ben', 'ann'])
    addToCircle(data, club, personId(username), {
      role: username === 'ben' ? 'DIRECTOR' : 'MEMBER',
      joinedAt: daysAgo(data, 100),
    });
  // The post is added later, but `postId` derives its id from the short id, so the notifications
  // can already refer to it.
  data.fillPostsLater(() =>
    addPosts(data, [
      {
        shortId: 'theoboat01',
        author: 'theo',
        minutesAgo: 4000,
        content: photo('harbour', 'theoboat01', 'she floats'),
      },
    ]),
  );

  const circle = notificationPartyForCircle(club);
  // The title can be replaced by a whole sentence, for notifications whose text is the name of
  // their source.
  const post = (title = 'she floats'): NotificationParty => ({
    id: postId('theoboat01'),
    type: partyType.post,
    name: title,
    avatar: picture('harbour', 'theoboat01'),
  });
  // Keeps the id, type and picture of a party and changes just the text shown for it.
  const withName = (text: string, party = noParty): NotificationParty => ({ ...party, name: text });
  const ben = { ...noParty, id: personId('ben'), type: partyType.user, name: 'ben' };
  const notifications: [
    from: string,
    action: Action,
    source?: NotificationParty,
    subSource?: NotificationParty,
  ][] = [
    ['ben', 'user_invited_to_a_circle', circle],
    ['ann', 'post_comment', post()],
    ['ann', 'user_invited_to_a_circle', circle],
    ['ben', 'follow'],
    ['ann', 'glitterbomb'],
    ['ann', 'post_reaction', post()],
    ['ben', 'post_saved', post()],
    ['ben', 'post_shared', post()],
    ['ben', 'post', post('ben posted in tin boat club')],
    ['ann', 'seeds_received', withName('25', circle)],
    ['ann', 'user_joined_a_circle', circle],
    ['ben', 'election_about_to_lose', circle],
    ['ben', 'election_someone_passed', circle],
    ['ann', 'post_reported_to_circle_moderators', circle, post()],
    ['ben', 'post_removed_by_moderator', circle, post()],
    ['ben', 'user_unbanned_from_circle', circle],
    ['ben', 'user_banned_from_circle', circle],
    ['ann', 'follow'],
    ['ben', 'post_comment', post()],
    ['', 'post_removed_by_ombrel'],
    ['', 'user_unbanned_from_app'],
    ['', 'user_banned_from_app'],
    ['', 'circle', withName('tin boat club has a new look', circle)],
    ['', 'profile', withName('ben has a new profile picture', ben)],
    ['', 'user', withName('ben is new here', ben)],
  ];
  const theo = personId('theo');
  // In the town, Theo already has notifications about his followers. Remove them.
  data.notifications = data.notifications.filter(({ receiverId }) => receiverId !== theo);
  // The position in the table sets the times. Row 0 was created 10 minutes ago and is unread; row
  // 5 was created 1510 minutes ago and read 5 minutes ago. A read time is thus always later than
  // its creation. Rows without a sender skip `personId`, so they don't get the id of a person.
  for (const [i, [from, action, source = noParty, subSource = noParty]] of notifications.entries())
    addNotification(data, {
      id: sampleId('news of theo', String(i)),
      receiverId: theo,
      fromId: from && personId(from),
      action,
      source,
      subSource,
      readAt: i < unreadCount ? null : minutesAgo(data, i),
      createdAt: minutesAgo(data, 10 + i * 300),
    });
};

/** `twoMembers` and Theo, who has 25 notifications, 5 of them unread. */
export const theosNotifications: Scenario = (site) => {
  // The order matters: the circle's members and Theo must be there before notifications refer to
  // them.
  twoMembers(site);
  addTownPeople(site.data, ['theo']);
  addTheosNotifications(site);
};
