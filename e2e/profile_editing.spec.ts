import type { Page } from '@playwright/test';
import { addTownPeople, personId } from '../backend/src/sample/people.ts';
import type { Scenario } from '../backend/src/sample/Scenario.ts';
import { twoMembers } from '../backend/src/sample/twoMembers.ts';
import { choosePictures } from './choosePictures.ts';
import { button, expect, openAppAs, test, waitOutDoubleTap } from './fixtures.ts';

/** Cleo and Jonas follow Ben. */
const benWithFollowers: Scenario = (site) => {
  twoMembers(site);
  addTownPeople(site.data, ['cleo', 'jonas']);
  for (const name of ['cleo', 'jonas']) site.data.follows.set(personId(name), personId('ben'), true);
};
test.use({ backendOptions: { scenario: benWithFollowers } });

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

async function openProfileEditor(page: Page) {
  await button(page, '@ann').click();
  await button(page, 'Edit profile').click();
}

test('a new name and photo are saved independently and then shown everywhere', async ({ page, backend }) => {
  const { controls } = backend;
  await openAppAs(page, backend, 'ann');
  await openProfileEditor(page);
  await field(page, 'your full name').fill('Ann Lee');
  await choosePictures(button(page, 'change the profile picture'), 1);
  await page.goBack();
  await expect(page.getByText('unsaved profile info')).toBeVisible();
  await button(page, 'cancel').click();

  controls.planResponse('updateProfileImage', { refuse: 'Internal' });
  await button(page, 'save').click();
  await button(page, 'okay').click();
  expect(controls.person('ann').fullName).toBe('Ann Lee');
  await button(page, 'save').click();
  await expect(page.getByRole('heading', { name: 'Ann Lee' })).toBeVisible();
  expect(controls.requests.of('updateProfileInfo')).toHaveLength(1);
  expect(controls.requests.of('updateProfileImage')).toHaveLength(2);

  const picture = page
    .locator(`img[src*="${controls.person('ann').profileImage}"]`)
    .filter({ visible: true });
  for (const isReloaded of [false, true]) {
    if (isReloaded) await page.goto('/');
    else await page.goBack();
    await expect(picture.first()).toBeVisible();
    await button(page, 'menu').click();
    await expect(page.getByText('Ann Lee').filter({ visible: true })).toBeVisible();
  }
});

test('a new profile photo stays visible while its stored copy loads', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  await openProfileEditor(page);
  await choosePictures(button(page, 'change the profile picture'), 1);
  await page.route('**/media/files/**', () => {});
  await button(page, 'save').click();
  await expect(button(page, 'Edit profile')).toBeVisible();
  await expect(page.locator('img[src^="blob:"]').filter({ visible: true }).first()).toBeVisible();
});

test('saving a profile waits for a large photo that is still loading', async ({ page, backend }) => {
  const { controls } = backend;
  await openAppAs(page, backend, 'ann');
  await openProfileEditor(page);
  await field(page, 'your full name').fill('Ann Lee');
  await page.evaluate(() => {
    const { decode } = Image.prototype;
    Image.prototype.decode = async function () {
      await new Promise((resolve) => setTimeout(resolve, 2000));
      return decode.call(this);
    };
  });
  await choosePictures(button(page, 'change the profile picture'), 1);
  await button(page, 'save').click();
  await expect(page.getByRole('heading', { name: 'Ann Lee' })).toBeVisible();
  expect(controls.requests.of('updateProfileImage')).toHaveLength(1);
});

test('a user name must be lowercase and free, and a late response about an earlier name is ignored', async ({
  page,
  backend,
}) => {
  const { controls } = backend;
  await openAppAs(page, backend, 'ann');
  await openProfileEditor(page);
  const name = field(page, 'Username');
  const save = button(page, 'save');
  await name.fill('Anna');
  await expect(page.getByText('username must be lowercase')).toBeVisible();
  await expect(save).toBeDisabled();
  const lateRequest = controls.planResponse('checkUsername', { hold: true });
  await name.fill('anna');
  await lateRequest.arrived;
  await name.fill('ben');
  await expect(page.getByText('this username already exists')).toBeVisible();
  const responseArrived = page.waitForResponse((response) => response.url().endsWith('/query'));
  lateRequest.release();
  await responseArrived;
  await expect(page.getByText('this username already exists')).toBeVisible();
  await expect(save).toBeDisabled();

  // The name is restored after a reload, and checked again.
  await page.goto('/');
  await openProfileEditor(page);
  await expect(name).toHaveValue('ben');
  await expect(page.getByText('this username already exists')).toBeVisible();
  await name.fill('anna');
  const slowRequest = controls.planResponse('updateProfileInfo', { hold: true });
  await save.click();
  await slowRequest.arrived;
  // The page can be closed while the request is in flight.
  await button(page, 'back').last().click();
  await expect(page.getByRole('heading', { name: 'edit profile' })).toBeHidden();
  slowRequest.release();
  await expect(button(page, 'Ann Lindqvist @anna')).toBeVisible();
  expect(controls.person('anna').id).toBe(personId('ann'));
});

test('unfollowing before the response to following has arrived ends unfollowed', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  await openAppAs(page, backend, 'ann', '/u/ben');
  await button(page, /^2\s*Followers$/).click();
  await field(page, 'search user').fill('cle');
  await expect(button(page, 'follow')).toHaveCount(1);
  const followRequest = controls.planResponse('changeFollowStatus', { hold: true });
  await button(page, 'follow').click();
  await followRequest.arrived;
  await waitOutDoubleTap(page);
  await button(page, 'following').click();
  await expect(button(page, 'follow')).toBeVisible();
  followRequest.release();
  await expect.poll(() => controls.requests.of('changeFollowStatus').length).toBe(2);
  await expect.poll(() => data.follows.has(personId('ann'), personId('cleo'))).toBe(false);
  await expect(button(page, 'follow')).toBeVisible();
  await button(page, 'cleo').click();
  await expect(page.getByRole('heading', { name: 'Cleo Marchetti' })).toBeVisible();
});
