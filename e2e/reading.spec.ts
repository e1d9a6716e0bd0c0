import { someChats } from '../backend/src/features/chat/sample/someChats.ts';
import { somePosts } from '../backend/src/features/posts/sample/somePosts.ts';
import { findPaleTexts } from './findPaleTexts.ts';
import { enterAs, expect, test } from './fixtures.ts';

test.use({ backendOptions: { scenario: somePosts } });

// As high as all that there is: what has to be scrolled to can't be looked at.
test.describe('nothing is too pale to read', () => {
  test.use({ viewport: { width: 390, height: 6000 }, contextOptions: { reducedMotion: 'reduce' } });

  test.describe('in chats', () => {
    test.use({ backendOptions: { scenario: someChats } });

    test('nor in their list', async ({ page, backend }) => {
      await enterAs(page, backend, 'ann');
      await page.getByRole('tab', { name: 'Chat' }).click();
      await page.getByRole('tab', { name: 'DMs' }).click();
      await page.getByText('weekend plans').waitFor();
      expect(await page.evaluate(findPaleTexts), 'list').toEqual([]);
      await page.getByText('weekend plans').click();
      await page.getByRole('textbox').waitFor();
      expect(await page.evaluate(findPaleTexts), 'chat').toEqual([]);
    });
  });

  test('in the thread of a post', async ({ page, backend }) => {
    await enterAs(page, backend, 'ann', '/p/text000001');
    await page.getByText('reply').first().waitFor();
    expect(await page.evaluate(findPaleTexts)).toEqual([]);
  });
});

test('the keyboard begins at the top of each page, comes back to where it was, and finds nothing of the tabs behind the one in front', async ({
  page,
  backend,
}) => {
  await enterAs(page, backend, 'ann');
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

  // The edge of the page would cut a ring around it.
  await page.getByRole('tab', { name: 'Inbox' }).focus();
  expect(await focused.evaluate((tab) => getComputedStyle(tab, '::after').borderBottomWidth)).toBe('2px');
});

test.describe('in a chat', () => {
  test.use({ backendOptions: { scenario: someChats } });

  test('whoever leaves a page by the keyboard before it has its name isn’t brought back', async ({
    page,
    backend,
  }) => {
    const slow = backend.controls.next('chat', { hold: true });
    await enterAs(page, backend, 'ann', `/chat/${backend.controls.chat('weekend plans').id}`);
    await slow.arrived;
    await page.getByRole('button', { name: 'back' }).focus();
    await page.keyboard.press('Shift+Tab');
    slow.release();
    await expect(page).toHaveTitle('weekend plans · Ombrel');
    await expect(page.locator(':focus')).toHaveCount(0);
  });
});

test.describe('in a very low window', () => {
  test.use({ viewport: { width: 480, height: 230 } });

  test('a sheet goes by its title, and scrolls', async ({ page, backend }) => {
    await enterAs(page, backend, 'ann');
    backend.controls.next('changeFollowStatus', { refuse: 'Internal' });
    await page.getByRole('button', { name: 'follow' }).first().click();
    const sheet = page.getByRole('dialog', { name: 'oops!' });
    await sheet.getByRole('button', { name: 'okay' }).click();
    await expect(sheet).toHaveCount(0);
  });
});
