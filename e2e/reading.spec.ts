import { findPaleTexts } from './findPaleTexts.ts';
import { enterAs, expect, test } from './fixtures.ts';

const groups = [
  'first',
  'small',
  'onboarding',
  'posts',
  'comments',
  'circles',
  'texts',
  'inputs',
  'people',
  'sheets',
];

// As high as all that there is: what has to be scrolled to can't be looked at.
test.describe('nothing is too pale to read', () => {
  test.use({ viewport: { width: 390, height: 6000 }, contextOptions: { reducedMotion: 'reduce' } });

  test('in any part', async ({ page }) => {
    for (const group of groups) {
      await page.goto(`/components/${group}`);
      await page.getByRole('tab', { name: group, selected: true }).waitFor();
      expect(await page.evaluate(findPaleTexts), group).toEqual([]);
    }
  });

  test('in chats, and in the thread of a post', async ({ page, backend }) => {
    await enterAs(page, backend, 'ann');
    await page.getByRole('tab', { name: 'Chat' }).click();
    await page.getByRole('tab', { name: 'DMs' }).click();
    await page.getByText('weekend plans').waitFor();
    expect(await page.evaluate(findPaleTexts), 'chat tab').toEqual([]);
    await page.getByText('weekend plans').click();
    await page.getByRole('textbox').waitFor();
    expect(await page.evaluate(findPaleTexts), 'chat').toEqual([]);
    await page.goto('/p/text000001');
    await page.getByText('reply').first().waitFor();
    expect(await page.evaluate(findPaleTexts), 'post').toEqual([]);
  });
});

test('the keyboard begins at the top, and finds nothing of the tabs behind the one in front', async ({
  page,
  backend,
}) => {
  await enterAs(page, backend, 'ann');
  const focused = page.locator(':focus');
  await page.getByRole('button', { name: 'picture' }).first().waitFor();
  await page.keyboard.press('Tab');
  await expect(focused).toHaveAccessibleName('menu');

  await page.getByRole('tab', { name: 'Discover' }).click();
  await page.getByText('@ann').waitFor();
  await page.keyboard.press('Shift+Tab');
  await expect(focused).toHaveAccessibleName('Home');
  await page.keyboard.press('Shift+Tab');
  await expect(focused).toHaveCount(0);
});
