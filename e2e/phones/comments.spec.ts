import { createCanvas } from '@napi-rs/canvas';
import { expect } from '@playwright/test';
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Backend } from '../../backend/src/server.ts';
import { createTemporaryFolder } from '../../tools/createTemporaryFolder.ts';
import { test } from './fixtures.ts';

const link = 'https://ombrel.example/p/photo00001';

test('a comment that is being written stays visible on a long post', async ({ start }) => {
  // The post fills the screen, but the text being typed must stay visible.
  const prepare = ({ data }: Backend) =>
    Object.assign(data.posts.getByShortId('photo00001')!.content, { text: 'one more bowl. '.repeat(60) });
  const { step } = await start({ as: 'ann', link, prepare });
  await step('post', (phone) => phone.waitFor('Leave a comment'));
  await step('writing', async (phone) => {
    await phone.tap('Leave a comment');
    await phone.settle();
    await phone.type('hello from a phone');
  });
  await step('written', async (phone) => {
    await phone.tap('Post');
    await phone.waitFor('hello from a phone');
  });
});

test('a member finds a GIF and posts it in a comment', async ({ start }) => {
  const { step } = await start({ as: 'ann', link });
  await step('GIFs', async (phone) => {
    await phone.tap('Leave a comment');
    await phone.type('nice');
    await phone.tap('GIF');
    await phone.waitFor('wow');
  });
  await step('GIF search', async (phone) => {
    await phone.tap('Search Tenor');
    await phone.settle();
    await phone.type('cat');
    await phone.tap('cat kitten pet animal cute');
    await phone.waitFor('remove the picture');
  });
  await step('GIF sent', async (phone) => {
    await phone.tap('Post');
    // The comment shows only its text. The GIF's address is shown as a picture.
    await phone.waitFor('nice');
  });
});

test('a long comment is collapsed', async ({ start }) => {
  const { step } = await start({ as: 'ann', link: 'https://ombrel.example/p/text000001' });
  await step('collapsed', async (phone) => {
    await phone.waitFor('Leave a comment');
    await phone.touch.drag(190, 600, 190, 200);
    await phone.waitFor(/^For everybody .*\.\.\. see more$/);
  });
});

test('a photo is uploaded as a JPEG without its location, and a sticker unchanged', async ({ start }) => {
  const sticker = join(createTemporaryFolder(), 'sticker.webp');
  writeFileSync(sticker, createCanvas(60, 40).toBuffer('image/webp'));
  const photos = [createPhotoWithLocation(), sticker];
  const { backend, step } = await start({ as: 'ann', link, storage: { secrets: new Map(), photos } });
  await step('photo', async (phone) => {
    await phone.tap('Leave a comment');
    await phone.type('look');
    await phone.tap('add a picture');
    await phone.tap(/^photo IMG/);
    await phone.waitFor('remove the picture');
    await phone.tap(/^photo sticker/);
  });
  await step('photo sent', async (phone) => {
    await phone.tap('Post');
    await phone.waitFor('Leave a comment');
  });
  const sentFiles = [...backend.data.files.values()].slice(-2);
  expect(sentFiles.map(({ type }) => type)).toEqual(['image/jpeg', 'image/webp']);
  expect(Buffer.from(sentFiles[0]!.bytes).includes('Exif')).toBe(false);
});

/** Creates a photo as iPhones provide it: a JPEG with a HEIC file name and a location in the Exif data. */
function createPhotoWithLocation(): string {
  const path = join(createTemporaryFolder(), 'IMG_1.heic');
  const picture = createCanvas(60, 40).toBuffer('image/jpeg');
  const exifData = Buffer.from('Exif\0\0 near the old tram depot');
  const segment = Buffer.concat([Buffer.from([0xff, 0xe1, 0, exifData.length + 2]), exifData]);
  writeFileSync(path, Buffer.concat([picture.subarray(0, 2), segment, picture.subarray(2)]));
  return path;
}
