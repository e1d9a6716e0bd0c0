import type { Page } from '@playwright/test';
import { someElection } from '../backend/src/features/elections/sample/someElection.ts';
import { circleId } from '../backend/src/sample/circles.ts';
import { personId } from '../backend/src/sample/people.ts';
import { button, expect, heading, openAppAs, test } from './fixtures.ts';

test.use({ backendOptions: { scenario: someElection } });

const standings = (page: Page) => page.getByRole('button', { name: /% of all votes/ });
const electionPath = `/election/${circleId('night sky')}`;

test('members vote for their director with their seeds', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann', electionPath);
  await expect(standings(page)).toHaveText([/^cleo.*elected director$/, /^kofi33\.33%/, /^hana16\.67%/]);
  await button(page, 'vote for director').click();
  const kofi = page.getByRole('radio', { name: /^kofi/ });
  await kofi.click();
  await expect(button(page, 'vote')).toBeEnabled();
  await kofi.click();
  await expect(button(page, 'vote')).toBeDisabled();
  await page.getByRole('textbox', { name: 'search user' }).fill('kof');
  await expect(page.getByRole('radio')).toHaveCount(1);
  await expect(page.getByText('1 found')).toHaveCount(1);
  await kofi.click();
  // The response gets lost, but the vote counts.
  backend.controls.planResponse('voteForDirector', { loseResponse: true });
  await button(page, 'vote').click();
  await expect(kofi).toContainText('2500 votes');
  await expect(button(page, 'vote')).toBeDisabled();
  await page.goBack();
  await expect(heading(page, 'my vote')).toBeVisible();
  await expect(standings(page)).toHaveText([/^kofi/, /^cleo/, /^hana/, /^kofi/]);
  await expect(button(page, 'change vote')).toBeVisible();
  expect(backend.controls.requests.of('voteForDirector')).toHaveLength(1);
});

test('a member who gives away all seeds loses their vote', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ben', electionPath);
  await expect(button(page, 'change vote')).toBeVisible();
  await backend.controls.runAs(
    'ben',
    `mutation { transferSeeds(transferInput: {
      circleId: "${circleId('night sky')}", recipientId: "${personId('ann')}", seedsAmount: 200
    }) { success } }`,
  );
  await page.reload();
  await expect(standings(page).first()).toContainText('1000 votes');
  await expect(page.getByText('you have 0 seeds in this circle')).toBeVisible();
  await expect(button(page, 'change vote')).toBeHidden();
  await expect(heading(page, 'my vote')).toBeHidden();
});
