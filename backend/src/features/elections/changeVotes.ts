/*
 * Compares the standings of a circle before and after one change and derives notifications from
 * the difference. The change comes in as a callback because the two snapshots must surround it. A
 * candidate who drops below an old position hears from whoever holds that position now. A leader
 * who stays first is warned when the margin shrinks to `closeMargin` or less.
 */
import type { Circle } from '../../data/circles.ts';
import type { Context } from '../../graphql/Context.ts';
import { notificationPartyForCircle } from '../circles/circles.ts';
import { notify } from '../notifications/notifications.ts';
import { type Standing, standingsOf } from './standings.ts';

const closeMargin = 10;

/** Returns a candidate's position. A candidate without votes is behind all others. */
const positionIn = (standings: Standing[], userId: string) =>
  standings.find((each) => each.userId === userId)?.position ?? standings.length + 1;

/** Runs a change that affects votes, then notifies overtaken candidates, and the leader if the margin becomes small. */
export function changeVotes({ data, services, viewerId }: Context, circle: Circle, change: () => void) {
  const before = standingsOf(data, circle);
  change();
  const after = standingsOf(data, circle);

  const notifyCandidate = (
    action: 'election_about_to_lose' | 'election_someone_passed',
    receiverId: string,
    fromId: string,
    description: string,
  ) => {
    // People get no notification about the effects of their own action.
    if (receiverId === viewerId) return;
    const message = `${data.people.get(fromId)?.username} ${description} in the election of ${circle.name}`;
    notify(services, {
      action,
      setting: null,
      fromId,
      receiverId,
      message,
      source: notificationPartyForCircle(circle),
    });
  };
  for (const { userId, position } of before) {
    const other = after[position - 1];
    if (other && positionIn(after, userId) > position)
      notifyCandidate('election_someone_passed', userId, other.userId, 'has passed you');
  }
  const [leader, next] = after;
  // Stays undefined when the leader changed, so a new leader gets no warning. With the same
  // leader, a margin that falls from 200 to 10 triggers the warning, and a further fall from 10 to
  // 0 doesn't repeat it.
  const margin = before[0]?.userId === leader?.userId ? before[0]?.margin : undefined;
  if (leader && next && margin !== undefined && margin > closeMargin && leader.margin <= closeMargin)
    notifyCandidate('election_about_to_lose', leader.userId, next.userId, 'is close to passing you');
}
