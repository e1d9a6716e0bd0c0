import { truncateSync, writeFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { somePosts } from '../backend/src/features/posts/sample/somePosts.ts';
import { findVideo } from '../backend/src/media/videos.ts';
import { choosePictures } from './choosePictures.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';
import { answerPermissionsPage, signIn, signOut } from './signingIn.ts';

test.use({ backendOptions: { scenario: somePosts } });

const uploadTile = (page: Page, status: string) => page.getByRole('button', { name: `hello ${status}` });

async function postHello(page: Page) {
  await button(page, 'add a post').click();
  await page.getByRole('tab', { name: 'thought', exact: true }).click();
  await page.getByRole('textbox', { name: 'what’s on your mind? 🤔' }).fill('  hello  ');
  await button(page, 'send').click();
  await page.getByText('My profile').click();
}

test('a new post appears at the top of the feed and can be sent to a contact only once', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  await openAppAs(page, backend, 'ann');
  await expect(page.getByText('street food').first()).toBeVisible();
  await postHello(page);
  await uploadTile(page, 'uploaded').click();
  await expect(uploadTile(page, 'uploaded')).toBeHidden();
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByText('successfully posted')).toBeVisible();
  expect(controls.requests.of('addUserContacts')).toHaveLength(0);
  await button(page, 'contact access').click();
  await sheet.getByRole('textbox').fill('grand');
  await expect(button(page, 'send')).toHaveCount(1);
  await button(page, 'send').dblclick();
  await button(page, 'sent').click();
  await expect.poll(() => data.posts.all.at(-1)!.shares).toBe(1);
  expect(controls.requests.of('notifyContact')).toHaveLength(1);
  await button(page, 'close').last().click();
  await expect(page.getByText('hello', { exact: true })).toBeInViewport();
  await expect(page.getByText('street food').first()).not.toBeInViewport();
});

test('the picture of a new post is visible before its stored copy has loaded', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  await button(page, 'add a post').click();
  await choosePictures(button(page, 'gallery'), 1);
  await page.route('**/media/files/**', () => {});
  await button(page, 'post').click();
  await page.getByText('My profile').click();
  await button(page, 'uploaded').click();
  await expect(button(page, 'uploaded')).toBeHidden();
  await expect(page.locator('img[src^="blob:"]')).toBeInViewport();
});

test('the status of an upload keeps its distance from the edge of the tile in a wide window', async ({
  page,
  backend,
}) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await openAppAs(page, backend, 'ann');
  await postHello(page);
  const box = (await uploadTile(page, 'uploaded').boundingBox())!;
  const status = (await uploadTile(page, 'uploaded').getByText('uploaded').boundingBox())!;
  expect(status.x + status.width).toBeLessThanOrEqual(box.x + box.width - 4);
});

test('a video upload shows its progress and adds a thumbnail, and a video that is too big is rejected', async ({
  page,
  backend,
}, testInfo) => {
  const { controls, data } = backend;
  const pickVideo = async (mebibytes: number) => {
    const file = testInfo.outputPath('film.mp4');
    writeFileSync(file, findVideo('harbour.mp4')!.bytes);
    truncateSync(file, mebibytes * 2 ** 20);
    await button(page, 'add a post').click();
    await page.getByRole('tab', { name: 'video', exact: true }).click();
    const fileChooser = page.waitForEvent('filechooser');
    await button(page, 'gallery').click();
    await (await fileChooser).setFiles(file);
  };
  await openAppAs(page, backend, 'ann');
  controls.uploadBytesPerSecond = 4_000_000;
  await pickVideo(12);
  await button(page, 'post').click();
  await page.getByText('My profile').click();
  await expect(page.getByText(/^[1-9]\d?%$/)).toBeVisible();
  await button(page, 'uploaded').click();
  const { content } = data.posts.all.at(-1)!;
  expect(content).toMatchObject({ type: 'VIDEO', duration: 6 });
  const thumbnail = await fetch(backend.url + (content as { thumbnailUrl: string }).thumbnailUrl);
  expect(thumbnail.headers.get('content-type')).toBe('image/png');

  await button(page, 'close').last().click();
  await pickVideo(101);
  await expect(page.getByText('the file size is too big!')).toBeVisible();
  await button(page, 'okay').click();
  await expect(button(page, 'gallery')).toBeVisible();
});

test('a failed post can be retried, and is published only once if the response is lost', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  const postCount = data.posts.all.length;
  controls.planResponse('createPost', { status: 500 });
  controls.planResponse('createPost', { loseResponse: true });
  await openAppAs(page, backend, 'ann');
  await postHello(page);
  await expect(page.getByText('upload failed')).toBeVisible();
  await uploadTile(page, 'failed').click();
  await expect(uploadTile(page, 'uploaded')).toBeVisible();
  expect([controls.requests.of('createPost').length, data.posts.all.length - postCount]).toEqual([2, 1]);
});

test('a failed post can be discarded, and is removed before another user signs in', async ({
  page,
  backend,
}) => {
  const { controls } = backend;
  controls.planResponse('createPost', { refuse: 'Internal', times: 2 });
  await openAppAs(page, backend, 'ann');
  await postHello(page);
  await expect(uploadTile(page, 'failed')).toBeVisible();
  await button(page, 'close').click();
  await expect(uploadTile(page, 'failed')).toBeHidden();
  await postHello(page);
  await expect(uploadTile(page, 'failed')).toBeVisible();
  await signOut(page);

  await signIn(page, backend, 'ben');
  await answerPermissionsPage(page);
  await expect(page.getByText('street food').first()).toBeVisible();
  await expect(uploadTile(page, 'failed')).toBeHidden();
  await button(page, 'add a post').click();
  await expect(page.getByRole('tab', { name: 'thought', exact: true })).toBeVisible();
});
