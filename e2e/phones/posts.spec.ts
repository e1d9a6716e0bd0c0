import { expect } from '@playwright/test';
import type { Data } from '../../backend/src/data/data.ts';
import { test } from './fixtures.ts';

/** The feed begins with the last one. */
function putVideoSecond({ posts }: Data) {
  const video = posts.ofLink('video00001')!;
  posts.all.splice(posts.all.indexOf(video), 1);
  posts.all.splice(-1, 0, video);
}

test('feed and viewer', async ({ start }) => {
  const { phone, step } = await start({ as: 'ann', prepare: ({ data }) => putVideoSecond(data) });
  await step('feed', () => phone.see('Home'));
  const swipeUp = () => phone.touch.drag(190, 600, 190, 200);
  await step('video', async () => {
    await swipeUp();
    await phone.see('mute');
    expect(phone.playingVideos()).toBe(1);
  });
  await step('video after a return', async () => {
    phone.turnTo('background');
    expect(phone.playingVideos()).toBe(0);
    phone.turnTo('active');
    await expect.poll(phone.playingVideos).toBe(1);
  });
  await step('viewer', async () => {
    await phone.touch.tap(190, 300);
    await phone.see('back');
  });
  await step('feed again', async () => {
    phone.back();
    await phone.see('Home');
  });
  for (const post of [3, 4, 5, 6]) await step(`post ${post}`, swipeUp);
});
