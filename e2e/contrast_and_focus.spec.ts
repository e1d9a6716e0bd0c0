import { someChats } from '../backend/src/features/chat/sample/someChats.ts';
import { somePosts } from '../backend/src/features/posts/sample/somePosts.ts';
import { findLowContrastTexts } from './findLowContrastTexts.ts';
import { expect, openAppAs, test } from './fixtures.ts';
import { darkestPixel, makePicturesWhite } from './whitePictures.ts';

test.use({ backendOptions: { scenario: somePosts } });

// High enough to show everything: texts outside the window can't be checked.
test.describe('texts have enough contrast', () => {
  test.use({ viewport: { width: 390, height: 6000 }, contextOptions: { reducedMotion: 'reduce' } });

  test.describe('with chats', () => {
    test.use({ backendOptions: { scenario: someChats } });

    test('in the chat list and in an open chat', async ({ page, backend }) => {
      await openAppAs(page, backend, 'ann');
      await page.getByRole('tab', { name: 'Chat' }).click();
      await page.getByRole('tab', { name: 'DMs' }).click();
      await page.getByText('weekend plans').waitFor();
      expect(await page.evaluate(findLowContrastTexts), 'list').toEqual([]);
      await page.getByText('weekend plans').click();
      await page.getByRole('textbox').waitFor();
      expect(await page.evaluate(findLowContrastTexts), 'chat').toEqual([]);
    });
  });

  test('in the thread of a post', async ({ page, backend }) => {
    await openAppAs(page, backend, 'ann', '/p/text000001');
    await page.getByText('reply').first().waitFor();
    expect(await page.evaluate(findLowContrastTexts)).toEqual([]);
  });
});

test('the keyboard focus starts at the top of a page, returns when going back and skips hidden tabs', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  const focused = page.locator(':focus');
  await page.getByRole('button', { name: 'picture' }).first().waitFor();
  await page.keyboard.press('Tab');
  await expect(focused).toHaveAccessibleName('menu');

  await page
    .getByRole('button', { name: /^Comments/ })
    .first()
    .press('Enter');
  await expect(focused).toHaveAccessibleName('Post, @ben');
  await expect(page).toHaveTitle('Post, @ben · Ombrel');
  await page.keyboard.press('Tab');
  await expect(focused).toHaveAccessibleName('back');
  await page.keyboard.press('Enter');
  await expect(focused).toHaveAccessibleName(/^Comments/);
  await expect(page).toHaveTitle('Ombrel');

  await page.getByRole('tab', { name: 'Discover' }).click();
  await page.getByRole('button', { name: 'search' }).focus();
  await page.keyboard.press('Shift+Tab');
  await expect(focused).toHaveCount(0);

  // The focus ring is inside the tab, because the page's edge would cut off an outer one.
  await page.getByRole('tab', { name: 'Inbox' }).focus();
  expect(await focused.evaluate((tab) => getComputedStyle(tab, '::after').borderBottomWidth)).toBe('2px');
});

test.describe('in a chat', () => {
  test.use({ backendOptions: { scenario: someChats } });

  test('a page title that loads late doesn’t pull back a focus that has left the page', async ({
    page,
    backend,
  }) => {
    const slowRequest = backend.controls.planResponse('chat', { hold: true });
    await openAppAs(page, backend, 'ann', `/chat/${backend.controls.chat('weekend plans').id}`);
    await slowRequest.arrived;
    await page.getByRole('button', { name: 'back' }).focus();
    await page.keyboard.press('Shift+Tab');
    slowRequest.release();
    await expect(page).toHaveTitle('weekend plans · Ombrel');
    await expect(page.locator(':focus')).toHaveCount(0);
  });
});

test.describe('in a wide window', () => {
  test.use({ viewport: { width: 1280, height: 800 }, backendOptions: { scenario: someChats } });

  test('the back button is visible on a white picture from a chat', async ({ page, backend }) => {
    await makePicturesWhite(page);
    await openAppAs(page, backend, 'ann', `/chat/${backend.controls.chat('weekend plans').id}`);
    await page.getByRole('article').getByRole('button', { name: 'photo' }).first().click();
    await expect(page.getByRole('img', { name: 'picture' })).toBeVisible();
    const back = (await page.getByRole('button', { name: 'back' }).boundingBox())!;
    await expect.poll(() => darkestPixel(page, back)).toBeLessThan(160);
  });
});

test.describe('in a very short window', () => {
  test.use({ viewport: { width: 480, height: 230 } });

  test('a sheet is named after its title, and its button can be reached by scrolling', async ({
    page,
    backend,
  }) => {
    await openAppAs(page, backend, 'ann');
    backend.controls.planResponse('changeFollowStatus', { refuse: 'Internal' });
    await page.getByRole('button', { name: 'follow' }).first().click();
    const sheet = page.getByRole('dialog', { name: 'oops!' });
    await sheet.getByRole('button', { name: 'okay' }).click();
    await expect(sheet).toHaveCount(0);
  });
});
