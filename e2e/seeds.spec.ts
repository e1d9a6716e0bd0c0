import type { Page } from '@playwright/test';
import { someElection } from '../backend/src/features/elections/sample/someElection.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';

test.use({ backendOptions: { scenario: someElection } });

const holding = (page: Page, circle: string) =>
  page.getByRole('button', { name: new RegExp(circle) }).locator('..');
const amount = (page: Page) => page.getByRole('textbox', { name: 'amount' });

/** Chooses Ann's 1,500 seeds in "night sky" and Ben as the recipient. */
async function chooseBen(page: Page) {
  await button(page, 'send seeds').click();
  // Her seeds in the other circle are locked.
  await expect(button(page, 'choose').last()).toBeDisabled();
  await button(page, 'choose').first().click();
  await button(page, 'send seeds to').click();
  await page.getByRole('textbox', { name: 'search user' }).fill('osei');
  const chooseButton = page.getByRole('dialog').getByRole('button', { name: 'choose' });
  await expect(chooseButton).toHaveCount(1);
  await chooseButton.click();
  await expect(button(page, 'send seeds to, ben')).toBeVisible();
}

test('a member sends seeds step by step, and the recipient gets them', async ({
  page,
  backend,
  openBrowserAs,
}) => {
  const ben = await openBrowserAs('ben', '/user_seeds');
  await expect(holding(ben, 'night sky')).toContainText('200');
  await openAppAs(page, backend, 'ann', '/user_seeds');
  await expect(holding(page, 'night sky')).toContainText('1.5K');
  await chooseBen(page);
  await page.goBack();
  await expect(page.getByText('step 1')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('seeds holdings')).toBeVisible();

  await chooseBen(page);
  await expect(page.getByText('you have 1500 seeds in this circle')).toBeVisible();
  for (const invalidAmount of ['0', '1.5', '1501']) {
    await amount(page).fill(invalidAmount);
    await expect(button(page, 'send')).toBeDisabled();
    await expect(page.getByText('insufficient seeds')).toBeVisible({ visible: invalidAmount === '1501' });
  }
  await amount(page).fill('500');
  const slowRequest = backend.controls.planResponse('transferSeeds', { hold: true });
  await button(page, 'send').click();
  await button(page, 'yes, send').dblclick();
  await slowRequest.arrived;
  // The transfer in flight continues, and "send" doesn't ask for confirmation again.
  await button(page, 'cancel').click();
  await button(page, 'send').click();
  slowRequest.release();
  await expect(holding(page, 'night sky')).toContainText('1K');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await ben.reload();
  await expect(holding(ben, 'night sky')).toContainText('700');
  await page.goBack();
  await expect(page.getByRole('tablist')).toBeVisible();
});

test('a failed transfer of seeds can be retried without sending them twice', async ({ page, backend }) => {
  const { controls } = backend;
  const getBensSeeds = () => controls.circle('night sky').seeds.get(controls.person('ben').id);
  await openAppAs(page, backend, 'ann', '/user_seeds');
  await chooseBen(page);
  await amount(page).fill('500');
  await page.reload();
  await button(page, 'send seeds').click();
  await button(page, 'choose').first().click();
  await expect(button(page, 'send seeds to, ben')).toBeVisible();
  await expect(amount(page)).toHaveValue('500');

  controls.planResponse('transferSeeds', { refuse: 'Internal' });
  await button(page, 'send').click();
  await button(page, 'yes, send').click();
  await button(page, 'okay').click();
  await button(page, 'cancel').click();
  await expect(amount(page)).toHaveValue('500');
  await expect(button(page, 'send seeds to, ben')).toBeVisible();
  expect(getBensSeeds()).toBe(200);

  // The balance can't be loaded either, so the outcome is unknown.
  controls.planResponse('transferSeeds', { loseResponse: true });
  controls.planResponse('getGovernance', { refuse: 'Internal', times: 2 });
  await button(page, 'send').click();
  await button(page, 'yes, send').click();
  await button(page, 'okay').click();
  await button(page, 'yes, send').click();
  await expect(holding(page, 'night sky')).toContainText('1K');
  expect(getBensSeeds()).toBe(700);

  await chooseBen(page);
  await amount(page).fill('100');
  controls.planResponse('transferSeeds', { loseResponse: true });
  await button(page, 'send').click();
  await button(page, 'yes, send').click();
  await expect(holding(page, 'night sky')).toContainText('900');
  expect(getBensSeeds()).toBe(800);
  // The retry after the first lost response found the 500 seeds already sent, and made no request.
  expect(controls.requests.of('transferSeeds')).toHaveLength(3);
});
