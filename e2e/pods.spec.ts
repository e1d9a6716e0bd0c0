import type { Page } from '@playwright/test';
import { getPods } from '../backend/src/features/pods/pods.ts';
import { somePods } from '../backend/src/features/pods/sample/somePods.ts';
import { type Backend } from '../backend/src/server.ts';
import { button, expect, openAppAs, switchOnFeature, test } from './fixtures.ts';

test.use({ backendOptions: { scenario: somePods } });

const findPod = (backend: Backend, name: string) => getPods(backend.data).find((pod) => pod.name === name)!;

async function openDiscover(page: Page, backend: Backend) {
  await switchOnFeature(page, 'areTrendingPodsEnabled');
  await openAppAs(page, backend, 'ann');
  await page.getByRole('tab', { name: 'Discover' }).click();
  await expect(page.getByText('trending pods')).toBeVisible();
}

/** Opens the page "pods categories", which also lists pods that no circle uses. */
async function openCategories(page: Page, backend: Backend) {
  await openDiscover(page, backend);
  await page.getByRole('button', { name: 'view all' }).first().click();
  await expect(page.getByText('find your category')).toBeVisible();
  await button(page, 'view all').last().click();
  await expect(page.getByText('pods categories')).toBeVisible();
}

/** Runs in the page. If even a fraction of a pixel is missing, browsers replace a whole letter with an ellipsis. */
function measureMissingWidth(text: Element) {
  const range = document.createRange();
  range.selectNodeContents(text);
  return range.getBoundingClientRect().width - text.getBoundingClientRect().width;
}

test('voting for a pod updates its card behind the sheet, and a failed change is rolled back', async ({
  page,
  backend,
}) => {
  findPod(backend, 'soup roulette').anonymousVotes = 99_999;
  // So narrow that the button must reduce its padding to show the whole title.
  await page.setViewportSize({ width: 320, height: 640 });
  await openDiscover(page, backend);
  const card = button(page, /^soup roulette/);
  await card.click();
  const voteButton = page.getByText('vote (99.9K)');
  expect(await voteButton.evaluate(measureMissingWidth)).toBeLessThan(0.01);
  await voteButton.click();
  await expect(button(page, 'unvote')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(button(page, 'unvote')).toHaveCount(0);
  await expect(page.getByText('100K', { exact: true })).toBeVisible();
  backend.controls.planResponse('unupvoteApp', { refuse: 'Internal' });
  await card.click();
  await button(page, 'unvote').click();
  await expect(page.getByText(/something went wrong/i)).toBeVisible();
  await expect(button(page, 'unvote')).toBeVisible();
  await expect(page.getByText('100K', { exact: true })).toBeVisible();
});

test('a pod is added to a circle, greets the user there and can close itself', async ({ page, backend }) => {
  await openCategories(page, backend);
  await expect(page.getByText('soup roulette').filter({ visible: true })).toBeVisible();
  // The results for the previous tag must disappear even if loading fails.
  backend.controls.planResponse('searchApps', { refuse: 'Internal' });
  await page.getByRole('checkbox', { name: 'art', exact: true }).click();
  await expect(page.getByRole('dialog', { name: 'oops!' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('soup roulette').filter({ visible: true })).toHaveCount(0);
  await button(page, 'add to circle').first().click();
  await expect(page.getByText('add pixel mural to circle')).toBeVisible();
  const circle = button(page, /street food/);
  await circle.dblclick();
  await expect(page.getByText('congratulations')).toBeVisible();
  expect(backend.controls.requests.of('enableApp')).toHaveLength(1);
  await button(page, 'launch').click();
  const pod = page.frameLocator('iframe');
  await expect(pod.getByText('Hello, ann!')).toBeVisible();
  await expect(pod.getByText('This is pixel mural in street food.')).toBeVisible();
  // A message from another window is ignored.
  await page.evaluate(() => window.postMessage('finish', '*'));
  await expect(pod.getByText('Hello, ann!')).toBeVisible();
  await pod.getByRole('link', { name: 'finish' }).click();
  await expect(page.locator('iframe')).toHaveCount(0);
  await expect(circle).toHaveCount(0);
  await page.getByRole('tab', { name: 'launch' }).click();
  await expect(circle).toBeVisible();
});

test('a pod whose address is no web page can’t be launched and gets no token', async ({ page, backend }) => {
  findPod(backend, 'soup roulette').url = 'javascript:alert(1)';
  await openDiscover(page, backend);
  await button(page, /^soup roulette/).click();
  await button(page, 'launch').last().click();
  await expect(page.getByText('launch soup roulette')).toBeVisible();
  await button(page, /street food/)
    .last()
    .click();
  await expect(page.getByText(/something went wrong/i)).toBeVisible();
  expect(backend.controls.requests.of('generateUserScopedAppToken')).toHaveLength(0);
});
