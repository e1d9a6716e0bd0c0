import { someChats } from '../backend/src/features/chat/sample/someChats.ts';
import { choosePictures } from './choosePictures.ts';
import { button, enterAs, expect, test } from './fixtures.ts';

test('a video recording can be cancelled early, or paused, resumed and posted', async ({ page, backend }) => {
  await enterAs(page, backend, 'ann');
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
  const before = await progress.getAttribute('aria-valuenow');
  await page.waitForTimeout(1500);
  expect(await progress.getAttribute('aria-valuenow')).toBe(before);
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
  const show = (state: DocumentVisibilityState) =>
    page.evaluate((visibilityState) => {
      Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  await enterAs(page, backend, 'ann');
  await button(page, 'add a post').click();
  await page.getByRole('tab', { name: 'video' }).click();
  await button(page, 'record').click();
  await expect(page.getByRole('progressbar').last()).toHaveAttribute('aria-valuenow', '1');
  await show('hidden');
  await expect(button(page, 'post')).toBeVisible();
  await show('visible');
  await button(page, 'back').last().click();
  await button(page, 'yes, discard').click();
  await button(page, 'record').click();
  await expect(button(page, 'pause')).toBeVisible();
});

/** What the app shows and offers for each error that browsers throw. */
const broken = {
  'no camera available': {
    error: 'NotFoundError',
    says: 'there’s no camera to use right now',
    offers: 'take a picture',
  },
  'camera access denied': {
    error: 'NotAllowedError',
    says: 'camera is turned off',
    offers: 'go to settings',
  },
};
for (const [what, { error, says, offers }] of Object.entries(broken))
  test(`with ${what}, a picture from the gallery can still be posted`, async ({ page, backend }) => {
    await page.addInitScript((name) => {
      navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', name));
      navigator.permissions.query = () => Promise.resolve({ state: 'prompt' } as PermissionStatus);
    }, error);
    await enterAs(page, backend, 'ann');
    await button(page, 'add a post').click();
    await expect(page.getByText(says)).toBeVisible();
    await expect(page.getByRole('button', { name: offers })).toBeVisible();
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
    await enterAs(page, backend, 'ann', `/chat/${chat.id}`);
    await page.getByRole('textbox').fill('dinner');
    await button(page, 'attach a picture').click();
    await button(page, /^photo noodles/).click();
    await expect(button(page, 'remove the picture')).toHaveCount(1);
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('tab', { name: 'document' }).click();
    const pdf = { name: 'menu.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };
    await (await chooser).setFiles(pdf);
    await expect(page.getByText('menu.pdf')).toBeVisible();
    // Some pictures only load after the tap on "send", for example from a cloud.
    const { promise: tapped, resolve: letCome } = Promise.withResolvers<void>();
    await page.route(/pizza/, (route) => tapped.then(() => route.continue()));
    await button(page, /^photo pizza/).click();
    await button(page, 'send').click();
    await expect(button(page, 'send')).toHaveAttribute('aria-busy', 'true');
    await page.getByRole('textbox').pressSequentially(' at eight?');
    letCome();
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
