import { someChats } from '../backend/src/features/chat/sample/someChats.ts';
import { choosePictures } from './choosePictures.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';

test('a video recording can be cancelled early, or paused, resumed and posted', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  await button(page, 'add a post').click();
  await page.getByRole('tab', { name: 'video' }).click();
  await button(page, 'record').click();
  await expect(page.getByRole('tab', { name: 'video' })).toBeHidden();
  await button(page, 'back').click();
  await expect(button(page, 'record')).toBeVisible();

  await button(page, 'record').click();
  const progress = page.getByRole('progressbar').last();
  await expect(progress).toHaveAttribute('aria-valuenow', '1');
  await button(page, 'pause').click();
  await button(page, 'go on recording').waitFor();
  const pausedTime = await progress.getAttribute('aria-valuenow');
  await page.waitForTimeout(1500);
  expect(await progress.getAttribute('aria-valuenow')).toBe(pausedTime);
  await button(page, 'go on recording').click();
  await button(page, 'finish the recording').click();
  await button(page, 'post').click();
  await page.getByText('My profile').click();
  await expect.poll(() => backend.data.posts.all.at(-1)?.content.type).toBe('VIDEO');
});

test('switching browser tabs ends a recording but keeps it, and the camera still works afterwards', async ({
  page,
  backend,
}) => {
  const setVisibility = (state: DocumentVisibilityState) =>
    page.evaluate((visibilityState) => {
      Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  await openAppAs(page, backend, 'ann');
  await button(page, 'add a post').click();
  await page.getByRole('tab', { name: 'video' }).click();
  await button(page, 'record').click();
  await expect(page.getByRole('progressbar').last()).toHaveAttribute('aria-valuenow', '1');
  await setVisibility('hidden');
  await expect(button(page, 'post')).toBeVisible();
  await setVisibility('visible');
  await button(page, 'back').last().click();
  await button(page, 'yes, discard').click();
  await button(page, 'record').click();
  await expect(button(page, 'pause')).toBeVisible();
});

/** Errors that browsers throw, each with the message and the button that the app shows. */
const cameraErrors = {
  'no camera available': {
    error: 'NotFoundError',
    message: 'there’s no camera to use right now',
    buttonName: 'take a picture',
  },
  'camera access denied': {
    error: 'NotAllowedError',
    message: 'camera is turned off',
    buttonName: 'go to settings',
  },
};
for (const [situation, { error, message, buttonName }] of Object.entries(cameraErrors))
  test(`with ${situation}, a picture from the gallery can still be posted`, async ({ page, backend }) => {
    await page.addInitScript((name) => {
      navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', name));
      navigator.permissions.query = () => Promise.resolve({ state: 'prompt' } as PermissionStatus);
    }, error);
    await openAppAs(page, backend, 'ann');
    await button(page, 'add a post').click();
    await expect(page.getByText(message)).toBeVisible();
    await expect(page.getByRole('button', { name: buttonName })).toBeVisible();
    await choosePictures(button(page, 'gallery'), 1);
    await button(page, 'post').click();
    await page.getByText('My profile').click();
    await expect.poll(() => backend.data.posts.all.at(-1)?.content.type).toBe('IMAGE');
  });

test.describe('in a chat', () => {
  test.use({ backendOptions: { scenario: someChats } });

  test('two pictures are sent in one message and can be saved, and a PDF is sent as a separate message', async ({
    page,
    backend,
  }) => {
    const chat = backend.controls.chat('ann', 'ben');
    await openAppAs(page, backend, 'ann', `/chat/${chat.id}`);
    await page.getByRole('textbox').fill('dinner');
    await button(page, 'attach a picture').click();
    await button(page, /^photo noodles/).click();
    await expect(button(page, 'remove the picture')).toHaveCount(1);
    const fileChooser = page.waitForEvent('filechooser');
    await page.getByRole('tab', { name: 'document' }).click();
    const pdf = { name: 'menu.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };
    await (await fileChooser).setFiles(pdf);
    await expect(page.getByText('menu.pdf')).toBeVisible();
    // Simulates a picture that only finishes loading after the tap on "send", for example from a cloud.
    const { promise: pictureReleased, resolve: releasePicture } = Promise.withResolvers<void>();
    await page.route(/pizza/, (route) => pictureReleased.then(() => route.continue()));
    await button(page, /^photo pizza/).click();
    await button(page, 'send').click();
    await expect(button(page, 'send')).toHaveAttribute('aria-busy', 'true');
    await page.getByRole('textbox').pressSequentially(' at eight?');
    releasePicture();
    await expect
      .poll(() =>
        chat.messages.slice(-2).map(({ content, attachmentIds }) => [content, attachmentIds.length]),
      )
      .toEqual([
        ['', 1],
        ['dinner', 2],
      ]);
    await expect(page.getByRole('textbox')).toHaveValue('at eight?');

    await page.getByRole('article').filter({ hasText: 'dinner' }).click({ button: 'right' });
    await button(page, 'save attachments (2)').click();
    await expect(page.getByText('attachments saved! (2)')).toBeVisible();
    await button(page, 'attach a picture').click();
    // Saved pictures have a watermark and are PNGs.
    await expect(button(page, /^photo (noodles|pizza).png/)).toHaveCount(2);
  });
});
