/*
 * Tests who gets notified, and for which device. Each test starts a backend, acts through GraphQL
 * as a sample person, and then reads the stored data directly instead of querying it. The expected
 * lists therefore depend on the order in which notifications were stored.
 */
import { expect, test } from 'vitest';
import type { Setting } from '../../data/notifications.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { devicesByToken } from './devices.ts';
import { theosNotifications } from './sample/theosNotifications.ts';

const start = backendStarter();

// Each row has the settings switched off and the actions that still arrive, in the order of the
// two mutations below. "likes" concerns neither of them.
test.each<[Setting[], string[]]>([
  [[], ['follow', 'glitterbomb']],
  [['newFollowers'], ['glitterbomb']],
  [['glitterBombs', 'likes'], ['follow']],
])('a person who has switched off %j receives %j', async (disabledSettings, expected) => {
  const { controls, data } = await start();
  const ben = controls.person('ben');
  ben.disabledNotifications = new Set(disabledSettings);
  await controls.runAs(
    'ann',
    `mutation { changeFollowStatus(userId: "${ben.id}", shouldFollow: true) { success }
       userGlitterBomb(targetUserID: "${ben.id}") { success } }`,
  );
  expect(data.notifications.map(({ action }) => action)).toEqual(expected);
});

test('a post in a private circle notifies only followers who are members', async () => {
  const { controls, data } = await start({ scenario: theosNotifications });
  const [ann, ben, theo] = ['ann', 'ben', 'theo'].map((name) => controls.person(name).id);
  const streetFood = data.circles.values().find(({ name }) => name === 'street food')!;
  // Drops the notifications of the scenario, so that just those of the two posts are counted.
  data.notifications = [];
  for (const follower of [ben!, theo!]) data.follows.set(follower, ann!, true);
  const postInCircle = (circleId: string) =>
    controls.runAs(
      'ann',
      `mutation { createPost(data: { type: TEXT, circleId: "${circleId}", textContent: { text: "soup", color: none } }) { id } }`,
    );

  await postInCircle(streetFood.id);
  // The first post went to both followers. From here on, membership decides, so Ben gets a second
  // notification and Theo doesn't.
  streetFood.visibility = 'PRIVATE';
  await postInCircle(streetFood.id);

  const textsReceivedBy = (id?: string) =>
    data.notifications.filter(({ receiverId }) => receiverId === id).map(({ source }) => source.name);
  const text = 'ann posted in street food';
  expect([textsReceivedBy(ben), textsReceivedBy(theo)]).toEqual([[text, text], [text]]);
});

test('a push token belongs to the last person who sent it', async () => {
  const { controls, data } = await start();
  for (const name of ['ann', 'ben'])
    await controls.runAs(
      name,
      'mutation { notificationSaveDeviceToken(token: "phone", platform: IOS) { success } }',
    );
  // The map has one entry per token, so Ben's request replaced Ann's entry.
  expect([...devicesByToken(data).values()]).toEqual([
    { personId: controls.person('ben').id, platform: 'IOS' },
  ]);
});
