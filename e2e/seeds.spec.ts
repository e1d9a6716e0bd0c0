import type { Page } from '@playwright/test';
import { someElection } from '../backend/src/features/elections/sample/someElection.ts';
import { button, enterAs, expect, test } from './fixtures.ts';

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
  const found = page.getByRole('dialog').getByRole('button', { name: 'choose' });
  await expect(found).toHaveCount(1);
  await found.click();
  await expect(button(page, 'send seeds to, ben')).toBeVisible();
}

test('a member sends seeds step by step, and the recipient gets them', async ({ page, backend, enter }) => {
  const ben = await enter('ben', '/user_seeds');
  await expect(holding(ben, 'night sky')).toContainText('200');
  await enterAs(page, backend, 'ann', '/user_seeds');
  await expect(holding(page, 'night sky')).toContainText('1.5K');
  await chooseBen(page);
  await page.goBack();
  await expect(page.getByText('step 1')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('seeds holdings')).toBeVisible();

  await chooseBen(page);
  await expect(page.getByText('you have 1500 seeds in this circle')).toBeVisible();
  for (const wrong of ['0', '1.5', '1501']) {
    await amount(page).fill(wrong);
    await expect(button(page, 'send')).toBeDisabled();
    await expect(page.getByText('insufficient seeds')).toBeVisible({ visible: wrong === '1501' });
  }
  await amount(page).fill('500');
  const slow = backend.controls.planResponse('transferSeeds', { hold: true });
  await button(page, 'send').click();
  await button(page, 'yes, send').dblclick();
  await slow.arrived;
  // The transfer in flight continues, and "send" doesn't ask for confirmation again.
  await button(page, 'cancel').click();
  await button(page, 'send').click();
  slow.release();
  await expect(holding(page, 'night sky')).toContainText('1K');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await ben.reload();
  await expect(holding(ben, 'night sky')).toContainText('700');
  await page.goBack();
  await expect(page.getByRole('tablist')).toBeVisible();
});

test('a failed transfer of seeds can be retried without sending them twice', async ({ page, backend }) => {
  const { controls } = backend;
  const held = () => controls.circle('night sky').seeds.get(controls.person('ben').id);
  await enterAs(page, backend, 'ann', '/user_seeds');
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
  expect(held()).toBe(200);

  // The balance can't be loaded either, so the outcome is unknown.
  controls.planResponse('transferSeeds', { loseResponse: true });
  controls.planResponse('getGovernance', { refuse: 'Internal', times: 2 });
  await button(page, 'send').click();
  await button(page, 'yes, send').click();
  await button(page, 'okay').click();
  await button(page, 'yes, send').click();
  await expect(holding(page, 'night sky')).toContainText('1K');
  expect(held()).toBe(700);

  await chooseBen(page);
  await amount(page).fill('100');
  controls.planResponse('transferSeeds', { loseResponse: true });
  await button(page, 'send').click();
  await button(page, 'yes, send').click();
  await expect(holding(page, 'night sky')).toContainText('900');
  expect(held()).toBe(800);
  // The retry found the 500 seeds sent already and made no request.
  expect(controls.requests.of('transferSeeds')).toHaveLength(3);
});
