import type { Locator, Page } from '@playwright/test';
import { somePosts } from '../backend/src/features/posts/sample/somePosts.ts';
import { reportsOf } from '../backend/src/features/reports/storedReports.ts';
import { postId } from '../backend/src/sample/posts.ts';
import { enterAs, expect, test } from './fixtures.ts';

test.use({ backendOptions: { scenario: somePosts } });

const button = (place: Page | Locator, name: string | RegExp) => place.getByRole('button', { name });

async function choose(page: Page, reason: string) {
  await button(page, /report reason/).click();
  await page.getByRole('dialog').getByText(reason, { exact: true }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

test('a post in a circle is reported once, to its moderators, however often one taps', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  await enterAs(page, backend, 'ann', '/p/photo00001');
  await button(page, 'more options').click();
  await button(page, 'report').click();
  await expect(button(page, 'send reason')).toBeDisabled();
  await button(page, /report reason/).click();
  await expect(page.getByRole('dialog').getByRole('button')).toHaveText([
    'Other',
    'Spam',
    'Sexual Content',
    'Graphic Content',
    'User Under 13',
  ]);
  await button(page, 'User Under 13').click();

  controls.next('report', { refuse: 'Internal' });
  await button(page, 'send reason').click();
  await button(page, 'okay').click();
  await expect(button(page, 'report reason, User Under 13')).toBeVisible();

  const sending = controls.next('report', { hold: true, loseAnswer: true });
  await button(page, 'send reason').dblclick();
  await sending.arrived;
  sending.release();
  await expect(page.getByText('📫')).toBeVisible();
  expect(reportsOf(data)).toMatchObject([
    {
      entityId: postId('photo00001'),
      circleId: controls.circle('street food').id,
      reason: 'USER_UNDER_13',
    },
  ]);
  await button(page, 'okay').click();
  await expect(page.getByText('second bowl. no regrets')).toBeInViewport();
});
