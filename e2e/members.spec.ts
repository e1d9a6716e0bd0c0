import type { Locator, Page } from '@playwright/test';
import { addToCircle } from '../backend/src/data/circles.ts';
import { addRole } from '../backend/src/features/circles/sample/townRoles.ts';
import { somePosts } from '../backend/src/features/posts/sample/somePosts.ts';
import { addSampleCircle } from '../backend/src/sample/circles.ts';
import { addTownPeople, personId } from '../backend/src/sample/people.ts';
import type { Scenario } from '../backend/src/sample/Scenario.ts';
import { findLowContrastTexts } from './findLowContrastTexts.ts';
import { cabinPath } from './circles.ts';
import { button, expect, openAppAs, test, waitOutDoubleTap } from './fixtures.ts';

/** Adds Cleo and Jonas to "street food", gives Ben two roles there, and Ann a private circle. */
const circleWithRoles: Scenario = (site) => {
  somePosts(site);
  const { data } = site;
  const newMembers = ['cleo', 'jonas'];
  addTownPeople(data, newMembers);
  const circle = data.circles.values().find(({ name }) => name === 'street food')!;
  for (const name of newMembers)
    addToCircle(data, circle, personId(name), { role: 'MEMBER', joinedAt: data.now() });
  addRole(circle, { name: 'taster', color: 'banana' }, ['ben']);
  addRole(circle, { name: 'washes up', color: 'tiger' }, ['ben']);
  addSampleCircle(data, 'the lindqvist cabin', { ann: 'DIRECTOR' });
};
test.use({ backendOptions: { scenario: circleWithRoles } });

const memberRow = (members: Locator, name: string) => button(members, name).locator('..');

async function openMembers(page: Page) {
  await page.getByText('see rules and members').click();
  await page.getByRole('tab', { name: 'Members' }).click();
  return page.getByRole('dialog').first();
}

/** Opens a member's sheet, above the sheet with the circle's members. */
async function openMember(page: Page, name: string) {
  await button(await openMembers(page), name).click();
  return page.getByRole('dialog', { name: `@${name}` });
}

test('following a member updates their sheet and the member list, and a failed follow is rolled back', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  await openAppAs(page, backend, 'cleo', '/c/street%20food');
  const sheet = await openMember(page, 'ben');
  await expect(sheet).toContainText('Ben Osei');
  await expect(sheet).toContainText('taster');
  await expect(sheet).not.toContainText('default');
  await expect(sheet).toContainText(/followers\s*0/);
  // Polls, because texts have too little contrast while they fade in.
  await expect.poll(() => page.evaluate(findLowContrastTexts)).toEqual([]);

  const refusedRequest = controls.planResponse('changeFollowStatus', { hold: true, refuse: 'Internal' });
  await button(sheet, 'Follow').click();
  await refusedRequest.arrived;
  await expect(sheet).toContainText(/followers\s*1/);
  refusedRequest.release();
  await expect(sheet).toContainText(/followers\s*0/);
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await waitOutDoubleTap(page);
  await button(sheet, 'Follow').click();
  await expect(button(sheet, 'Following')).toBeVisible();
  await button(sheet, 'close').click();

  const members = page.getByRole('dialog');
  await expect(memberRow(members, 'ben')).toContainText('following');
  await expect(memberRow(members, 'cleo')).not.toContainText('follow');
  expect(data.follows.has(personId('cleo'), personId('ben'))).toBe(true);
  await expect.poll(() => page.evaluate(findLowContrastTexts)).toEqual([]);
});

test('a double tap on “Follow” doesn’t hit the “Glitterbomb” button that replaces it', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  data.follows.set(personId('jonas'), personId('cleo'), true);
  await openAppAs(page, backend, 'cleo', '/c/street%20food');
  const sheet = await openMember(page, 'jonas');
  await button(sheet, 'Follow').dblclick();
  await expect(button(sheet, 'Glitterbomb')).toBeVisible();
  await page.waitForTimeout(600);
  expect(controls.requests.of('userGlitterBomb')).toHaveLength(0);
  await button(sheet, 'Glitterbomb').click();
  await expect.poll(() => controls.requests.of('userGlitterBomb')).toHaveLength(1);
});

test('“Chat” always opens the same chat with a member, but not if the sheet was closed while waiting', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  const chatCount = data.chats.size;
  await openAppAs(page, backend, 'cleo', '/c/street%20food');
  const slowRequest = controls.planResponse('createSingleChat', { hold: true });
  await button(await openMember(page, 'jonas'), 'Chat').click();
  await slowRequest.arrived;
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  slowRequest.release();

  for (let round = 0; round < 2; round++) {
    await button(await openMember(page, 'jonas'), 'Chat').click();
    await expect(page.getByRole('textbox')).toBeVisible();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(page.getByText('@jonas').filter({ visible: true })).toBeVisible();
    await page.goBack();
    await expect(page.getByText('see rules and members')).toBeInViewport();
  }
  expect(data.chats.size).toBe(chatCount + 1);
});

test('non-members can read the rules of a private circle, but not see its members', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'cleo', cabinPath);
  await page.getByText('see rules and members').click();
  await expect(page.getByText('last one out feeds the birds')).toBeVisible();
  await page.getByRole('tab', { name: 'Members' }).click();
  await expect(page.getByRole('dialog')).toContainText('this circle is private');
  await expect(page.getByRole('dialog')).not.toContainText('ann');
  expect(backend.controls.requests.of('getMembers')).toHaveLength(0);
});
