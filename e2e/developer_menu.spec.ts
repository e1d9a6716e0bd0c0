import { enterAs, expect, test } from './fixtures.ts';

test('a feature is switched on until somebody switches it off', async ({ page, backend }) => {
  await enterAs(page, backend, 'ann', '/flags');
  const pods = page.getByRole('switch', { name: 'areTrendingPodsEnabled' });
  await expect(page.getByRole('switch')).toHaveCount(50);
  await pods.click();
  await expect(pods).toBeChecked();
  await page.reload();
  await expect(pods).toBeChecked();
  await pods.evaluate((button: HTMLElement) => [1, 2, 3].forEach(() => button.click()));
  await expect(pods).not.toBeChecked();
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Chat' })).toBeVisible();
});
