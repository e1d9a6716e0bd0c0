/*
 * Checks joining circles and the list of recently viewed ones through GraphQL requests to a
 * started backend. The first test removes ben from a circle and walks him through refusals before
 * he joins, and the second views circles in a fixed order and reads the list back.
 */
import { expect, test } from 'vitest';
import { outcomeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { someChats } from '../chat/sample/someChats.ts';

const start = backendStarter();

test('joining adds a person to the circle and its chat, and notifies the director', async () => {
  const { controls, data } = await start();
  const circle = controls.circle('street food');
  const chat = data.chats.get(circle.chatId)!;
  const ben = controls.person('ben').id;
  const join = (...ids: string[]) =>
    outcomeOf(
      controls.runAs(
        'ben',
        `mutation { joinCircles(joinCircleInput: { circleIds: ${JSON.stringify(ids)} }) { success } }`,
      ),
    );
  // Removes ben from both the members and the chat, so that the final check proves that joining
  // restores both.
  const leave = () => [circle.members, chat.participants].forEach((people) => people.delete(ben));
  leave();
  // One unknown id spoils the whole request: ben doesn't join the valid circle listed before it
  // either.
  expect([await join(circle.id, 'x'), circle.members.has(ben)]).toEqual(['NotFound', false]);
  circle.banned.set(ben, { formerRole: 'MEMBER', bannedAt: data.now() });
  expect([await join(circle.id), circle.members.has(ben)]).toEqual(['PermissionDenied', false]);
  circle.banned.clear();
  // Joining again and joining nothing both count as done.
  expect([await join(circle.id), await join(circle.id), await join()]).toEqual(['done', 'done', 'done']);
  expect([circle.members.has(ben), chat.participants.has(ben)]).toEqual([true, true]);
  // An array in `toMatchObject` must also match in length, so the repeated join sent no second
  // notification.
  expect(data.notifications).toMatchObject([{ action: 'user_joined_a_circle', fromId: ben }]);
});

test('lists the last viewed circles, latest first and without duplicates', async () => {
  const { controls, data } = await start({ scenario: someChats });
  const [one, two] = [...data.circles.keys()];
  // The first circle is viewed twice, so it must move to the front instead of appearing again.
  for (const id of [one, two, one])
    await controls.runAs('ann', `mutation { viewCircle(circleId: "${id}") { success } }`);
  const { getLastViewedCircles } = await controls.runAs<{ getLastViewedCircles: object }>(
    'ann',
    '{ getLastViewedCircles(cursor: { id: "", limit: 2, dir: forward }) { edges { cursorId } } }',
  );
  expect(getLastViewedCircles).toEqual({ edges: [{ cursorId: one }, { cursorId: two }] });
});
