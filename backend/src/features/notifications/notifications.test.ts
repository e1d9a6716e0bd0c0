import { expect, test } from 'vitest';
import type { Setting } from '../../data/notifications.ts';
import { backendStarter } from '../../testing/backendStarter.ts';

const start = backendStarter();

test.each<[Setting[], string[]]>([
  [[], ['follow', 'glitterbomb']],
  [['newFollowers'], ['glitterbomb']],
  [['glitterBombs', 'likes'], ['follow']],
])('somebody who has switched off %j hears of %j', async (silenced, heard) => {
  const { controls, data } = await start();
  const ben = controls.person('ben');
  ben.silenced = new Set(silenced);
  await controls.ask(
    'ann',
    `mutation { changeFollowStatus(userId: "${ben.id}", shouldFollow: true) { success }
       userGlitterBomb(targetUserID: "${ben.id}") { success } }`,
  );
  expect(data.notifications.map(({ action }) => action)).toEqual(heard);
});
