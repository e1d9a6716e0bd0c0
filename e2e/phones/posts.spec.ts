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
    await expect.poll(phone.playingVideos).toBe(1);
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

test('text posts', async ({ start }) => {
  const { phone, step } = await start({
    as: 'ann',
    prepare({ data }) {
      const shown = ['photo00001', 'text000001', 'text000002'].map((shortId) => data.posts.ofLink(shortId));
      for (const post of data.posts.all) if (!shown.includes(post)) post.deletedAt ??= data.now();
    },
  });
  const swipeUp = () => phone.touch.drag(190, 600, 190, 200);
  await step('viewer with comments', async () => {
    await phone.see('Home');
    await phone.tap('picture');
    await phone.see('back');
    await swipeUp();
    await phone.see('she waved at me too. we are a family now');
  });
  await step('long text in the feed', async () => {
    phone.back();
    await phone.see('Home');
    await swipeUp();
    await phone.tap('see more');
  });
});

test('a video on the whole screen', async ({ start }) => {
  const { phone, step } = await start({ as: 'ann', link: 'https://ombrel.example/p/video00001' });
  await step('whole screen', () => phone.tap('full screen'));
  await step('comments beside it', () => phone.tap('Comments, 0'));
  await step('writing one', () => phone.tap('Leave a comment'));
  await step('back beside it', async () => {
    await phone.tap('back');
    await phone.see('leave full screen');
  });
});
