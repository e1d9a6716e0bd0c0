import { expect } from '@playwright/test';
import { test } from './fixtures.ts';

test('a member takes a photo and posts a video, which is uploaded without its location', async ({
  start,
}) => {
  const { backend, step } = await start({ as: 'ann' });
  await step('camera', async (phone) => {
    await phone.tap('add a post');
    await phone.waitFor('take a picture');
  });
  await step('photo', async (phone) => {
    await phone.tap('take a picture');
    await phone.waitFor('upload media');
  });
  await step('recording', async (phone) => {
    await phone.tap('back');
    await phone.tap('yes, discard');
    await phone.tap('video');
    await phone.tap('record');
    await phone.waitFor('pause');
  });
  await step('recorded video', async (phone) => {
    await phone.tap('finish the recording');
    await phone.waitFor('upload media');
  });
  await step('video posted', async (phone) => {
    await phone.tap('post');
    await phone.tap('My profile');
    await phone.waitFor(/uploaded$/);
  });
  const videos = [...backend.data.files.values()].filter(({ type }) => type.startsWith('video'));
  expect(videos.map(({ bytes }) => Buffer.from(bytes).toString())).toContain(
    `\0\0\0\x18moov\0\0\0\x10free${'\0'.repeat(8)}`,
  );
});
