import { expect } from '@playwright/test';
import type { Data } from '../../backend/src/data/data.ts';
import { test } from './fixtures.ts';

/** Makes the video the second post in the feed, which shows `posts.all` in reverse order. */
function putVideoSecond({ posts }: Data) {
  const video = posts.getByShortId('video00001')!;
  posts.all.splice(posts.all.indexOf(video), 1);
  posts.all.splice(-1, 0, video);
}

test('a member scrolls through the feed and opens the post viewer', async ({ start }) => {
  const { phone, step } = await start({ as: 'ann', prepare: ({ data }) => putVideoSecond(data) });
  await step('feed', () => phone.waitFor('Home'));
  const swipeUp = () => phone.touch.drag(190, 600, 190, 200);
  await step('video', async () => {
    await swipeUp();
    await phone.waitFor('mute');
    await expect.poll(phone.playingVideos).toBe(1);
  });
  await step('video plays again when the app is reopened', async () => {
    phone.setAppState('background');
    expect(phone.playingVideos()).toBe(0);
    phone.setAppState('active');
    await expect.poll(phone.playingVideos).toBe(1);
  });
  await step('viewer', async () => {
    await phone.touch.tap(190, 300);
    await phone.waitFor('back');
  });
  await step('feed again', async () => {
    phone.back();
    await phone.waitFor('Home');
  });
  for (const post of [3, 4, 5, 6]) await step(`post ${post}`, swipeUp);
});

test('a text post shows comments in the viewer, and a long one can be expanded in the feed', async ({
  start,
}) => {
  const { phone, step } = await start({
    as: 'ann',
    prepare({ data }) {
      const keptPosts = ['photo00001', 'text000001', 'text000002'].map((shortId) =>
        data.posts.getByShortId(shortId),
      );
      for (const post of data.posts.all) if (!keptPosts.includes(post)) post.deletedAt ??= data.now();
    },
  });
  const swipeUp = () => phone.touch.drag(190, 600, 190, 200);
  await step('viewer with comments', async () => {
    await phone.waitFor('Home');
    await phone.tap('picture');
    await phone.waitFor('back');
    await swipeUp();
    await phone.waitFor('she waved at me too. we are a family now');
  });
  await step('long text in the feed', async () => {
    phone.back();
    await phone.waitFor('Home');
    await swipeUp();
    await phone.tap('see more');
  });
});

test('a full-screen video can be commented on', async ({ start }) => {
  const { phone, step } = await start({ as: 'ann', link: 'https://ombrel.example/p/video00001' });
  await step('full screen', () => phone.tap('full screen'));
  await step('comments next to the video', () => phone.tap('Comments, 0'));
  await step('writing a comment', () => phone.tap('Leave a comment'));
  await step('back to the video', async () => {
    await phone.tap('back');
    await phone.waitFor('leave full screen');
  });
});
