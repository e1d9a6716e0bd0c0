/*
 * Gives each person a repeatable list of notifications, derived from follows and circle members
 * that are already in the data, so it has to run after those are filled. The list is built newest
 * first: follows, then joins.
 */
import type { Data } from '../data/data.ts';
import { addNotification, type Notification } from '../data/notifications.ts';
import { notificationPartyForCircle } from '../features/circles/circles.ts';
import { SeededRandom } from '../SeededRandom.ts';
import { minutesAgo } from './ago.ts';
import { sampleId } from './sampleId.ts';

type SampleNotification = Pick<Notification, 'fromId' | 'action'> & Partial<Notification>;

/** Notifies everybody about their followers, and directors about a few new members. The newest three are unread. */
export function addSampleNotifications(data: Data) {
  for (const receiverId of data.people.keys()) {
    const random = new SeededRandom(`notifications ${receiverId}`);
    const directedCircle = data.circles
      .values()
      .find((circle) => circle.members.get(receiverId)?.role === 'DIRECTOR');
    const notifications: SampleNotification[] = data.follows
      .getIncoming(receiverId)
      .map((fromId) => ({ fromId, action: 'follow' }));
    if (directedCircle) {
      const source = notificationPartyForCircle(directedCircle);
      // Directors aren't told about themselves, and four members are enough even for a circle with
      // everybody in it.
      for (const fromId of [...directedCircle.members.keys()].filter((id) => id !== receiverId).slice(0, 4))
        notifications.push({ fromId, action: 'user_joined_a_circle', source });
    }
    let minutes = 0;
    for (const [i, each] of notifications.entries()) {
      // The sum only grows, so each notification is older than the one before. It is at least 10,
      // which keeps the reading time, five minutes after creation, in the past.
      minutes += random.between(10, 900);
      addNotification(data, {
        ...each,
        id: sampleId(`notification ${receiverId}`, String(i)),
        receiverId,
        readAt: i < 3 ? null : minutesAgo(data, minutes - 5),
        createdAt: minutesAgo(data, minutes),
      });
    }
  }
}
