import type { Page } from '@playwright/test';
import { someInterests } from '../backend/src/features/onboarding/sample/someInterests.ts';
import { choosePictures, createPictures } from './choosePictures.ts';
import { button, expect, heading, leaveApp, test } from './fixtures.ts';
import {
  answerPermissionsPage,
  openLandingPage,
  clickButton,
  verifyPhoneNumber,
  turnYearBack,
  typeCode,
} from './signingIn.ts';
import { signUpToGenderPage, openBirthday, unusedNumber, fillInProfileSteps } from './signingUp.ts';

const homeTab = (page: Page) => page.getByRole('tab', { name: 'Home' });

test.use({ backendOptions: { scenario: someInterests } });
test.beforeEach(({ page }) => openLandingPage(page));

test('a new user creates an account, finds friends and reaches the main page', async ({ page, backend }) => {
  await signUpToGenderPage(page, backend);
  // After going back to the code page, "Next" continues without a new code.
  await clickButton(page, 'back');
  await clickButton(page, 'Next');
  await expect(heading(page, 'About you')).toBeVisible();
  await fillInProfileSteps(page);

  const username = page.getByLabel('Username');
  await username.fill('Anna');
  await expect(page.getByRole('alert')).toHaveText('username must be lowercase');
  await username.fill('ann');
  await expect(page.getByRole('alert')).toHaveText('this username already exists');
  await username.fill('zed');
  const elapsedSeconds = 5 * 3600;
  backend.controls.skipTime(elapsedSeconds);
  await page.evaluate((milliseconds) => {
    const now = Date.now;
    Date.now = () => now() + milliseconds;
  }, elapsedSeconds * 1000);
  await page.getByRole('button', { name: 'Next' }).dblclick();

  await expect(heading(page, 'Find friends')).toBeVisible();
  const followRequest = backend.controls.planResponse('changeFollowStatus', { hold: true });
  await button(page, 'Add').first().dblclick();
  followRequest.release();
  await expect(page.getByRole('button', { name: 'Added' })).toBeVisible();
  await clickButton(page, 'Done');
  await page.getByRole('textbox', { name: 'invite 2 friends' }).fill('THEO');
  await button(page, 'Invite').first().click();
  await expect(page.getByRole('button', { name: 'Invited', exact: true })).toBeFocused();
  await page.getByRole('textbox', { name: 'invite 2 friends' }).fill('ben');
  await button(page, 'Invite').first().click();
  await page.getByRole('button', { name: 'Next' }).dblclick();
  await expect(heading(page, /^Would you like to connect/)).toBeVisible();
  await page.getByRole('button', { name: 'skip' }).dblclick();
  await expect(homeTab(page)).toBeVisible();
  expect(await page.evaluate(() => String(getSelection()))).toBe('');

  const { controls, data } = backend;
  const getTrackedEvents = () => controls.analyticsEvents.map((event) => event.event_type);
  await expect.poll(getTrackedEvents).toContain('Onboarding Completed');
  expect(getTrackedEvents()).not.toContain('User Login');
  expect([...data.people.values()].filter(({ phone: number }) => number === unusedNumber)).toHaveLength(1);
  const zed = controls.person('zed');
  const birthday = new Date(new Date().getFullYear() - 30, new Date().getMonth() + 1, 0);
  expect(zed).toMatchObject({
    fullName: 'Zed Newman',
    profileImage: expect.stringContaining('/media/files/'),
  });
  expect(zed.birthDate).toBe(birthday.toLocaleDateString('sv'));
  const joinedCircles = [...data.circles.values()].filter(({ members }) => members.has(zed.id));
  expect(joinedCircles.map(({ name }) => name).sort()).toEqual([
    'film cameras',
    'street food',
    'vinyl sundays',
  ]);
  await page.reload();
  await expect(homeTab(page)).toBeVisible();
  await expect(page.getByText('user agreement')).toHaveCount(0);
});

test('the birthday is read when its wheel has stopped, not while it turns', async ({ page }) => {
  await openBirthday(page);
  const { x, y } = (await page.getByRole('slider', { name: 'year' }).boundingBox())!;
  const drag = async (distance: number) => {
    await page.mouse.move(x + 40, y + 20);
    await page.mouse.down();
    await page.mouse.move(x + 40, y + 20 + distance, { steps: 10 });
    await page.mouse.up();
  };
  await drag(200);
  await expect(button(page, 'Next')).toBeEnabled();
  await drag(600);
  await clickButton(page, 'Next');
  await expect(page.getByLabel('Mobile number')).toBeVisible();
});

test('the moving background continues on the next page without a gap or a jump', async ({ page }) => {
  await openBirthday(page);
  await turnYearBack(page, 30);
  const measuredPositions = page.evaluate(async () => {
    const positions = [];
    for (const end = performance.now() + 1500; performance.now() < end;) {
      const visible = [...document.querySelectorAll('svg')].filter((svg) => svg.checkVisibility());
      const background = visible.find((svg) => svg.getBoundingClientRect().height >= innerHeight);
      const color = background && [...background.querySelectorAll('path')].at(-1);
      positions.push(color ? color.getBoundingClientRect().x : null);
      await new Promise(requestAnimationFrame);
    }
    return positions;
  });
  await clickButton(page, 'Next');
  await expect(page.getByLabel('Mobile number')).toBeVisible();
  const positions = await measuredPositions;
  expect(positions).not.toContain(null);
  const distances = positions.slice(1).map((x, i) => Math.abs(x! - positions[i]!));
  expect(Math.max(...distances)).toBeLessThan(30);
});

test('all answers are restored after a reload, and deleted once the account exists', async ({
  page,
  backend,
}) => {
  await signUpToGenderPage(page, backend);
  await fillInProfileSteps(page);
  await page.getByLabel('Username').fill('zed');
  await page.reload();

  await openBirthday(page);
  await clickButton(page, 'Next');
  await expect(page.getByLabel('Mobile number')).toHaveValue(unusedNumber.replace('+1', ''));
  await clickButton(page, 'Next');
  await typeCode(page, backend, unusedNumber);
  for (const next of ['continue', 'continue', 'Next', 'Next']) await clickButton(page, next);
  await expect(page.getByLabel('Username')).toHaveValue('zed');
  await clickButton(page, 'Next');
  await expect(heading(page, 'Find friends')).toBeVisible();
  expect(backend.controls.person('zed')).toMatchObject({
    fullName: 'Zed Newman',
    profileImage: expect.stringContaining('/media/files/'),
  });
  expect(await page.evaluate(() => JSON.stringify(sessionStorage))).not.toContain('interestIds');
});

test('a lost response doesn’t create a second account, and a name taken in the meantime can be changed', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  await signUpToGenderPage(page, backend);
  await fillInProfileSteps(page);
  await page.getByLabel('Username').fill('zed');
  await expect(page.getByRole('button', { name: 'Next' })).toBeEnabled();
  controls.person('ben').username = 'zed';
  await clickButton(page, 'Next');
  await expect(page.getByRole('dialog')).toContainText('this username already exists');
  await clickButton(page, 'okay');
  await page.getByLabel('Username').fill('zed2');
  controls.planResponse('signUpWithFirebase', { loseResponse: true });
  controls.planResponse('joinCircles', { refuse: 'PermissionDenied' });
  await clickButton(page, 'Next');
  await expect(heading(page, 'Find friends')).toBeVisible();
  expect([...data.people.values()].filter(({ phone: number }) => number === unusedNumber)).toHaveLength(1);
  await leaveApp(page);
  const findFailureEvent = () =>
    controls.analyticsEvents.find(({ event_type }) => event_type === 'Registration Failed');
  await expect.poll(() => findFailureEvent()?.event_properties?.cause).toContain('AlreadyExists');
});

test('a photo that is changed during a slow registration is used for the new account', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  await signUpToGenderPage(page, backend);
  await fillInProfileSteps(page);
  await page.getByLabel('Username').fill('zed');
  const responseReleased = Promise.withResolvers<void>();
  controls.planResponse('signUpWithFirebase', { change: () => responseReleased.promise });
  await clickButton(page, 'Next');
  await expect.poll(() => data.people.values().some(({ username }) => username === 'zed')).toBe(true);
  await clickButton(page, 'back');
  const newPhoto = createPictures(2)[1]!;
  // Simulates a large photo, which takes a while to decode.
  await page.evaluate(() => {
    HTMLImageElement.prototype.decode = () => new Promise((resolve) => setTimeout(resolve, 1000));
  });
  await choosePictures(button(page, 'Add a profile photo'), [newPhoto]);
  await clickButton(page, 'Next');
  await clickButton(page, 'Next');
  await expect(heading(page, 'Find friends')).toBeVisible();
  responseReleased.resolve();
  const loadProfileImage = async () =>
    (await page.request.get(backend.url + controls.person('zed').profileImage)).body();
  await expect.poll(async () => (await loadProfileImage()).length).toBe(newPhoto.buffer.length);
});

test('a link that led a new user to the app still opens after a reload on the last steps', async ({
  page,
  backend,
}) => {
  await page.goto('/p/photo00001');
  await signUpToGenderPage(page, backend);
  await fillInProfileSteps(page);
  await page.getByLabel('Username').fill('zed');
  await clickButton(page, 'Next');
  await clickButton(page, 'Done');
  await expect(page.getByRole('textbox', { name: 'invite 2 friends' })).toBeVisible();
  await page.reload();
  await expect(page).toHaveURL('/p/photo00001');
});

test('signing up can be continued after a detour to the sign-in page', async ({ page, backend }) => {
  await openBirthday(page);
  await turnYearBack(page, 30);
  await clickButton(page, 'Next');
  await page.getByText('Click here').click();
  await expect(heading(page, 'Sign in')).toBeVisible();
  await page.goBack();
  await clickButton(page, "let's get started");
  await page.getByRole('checkbox').click();
  await clickButton(page, 'Sign up with phone number');
  // The birthday is still filled in.
  await clickButton(page, 'Next');
  await verifyPhoneNumber(page, backend, unusedNumber);
  await expect(heading(page, 'About you')).toBeVisible();
});

test('the account is created when the network is back if "Next" was tapped offline', async ({
  page,
  backend,
}) => {
  await signUpToGenderPage(page, backend);
  await fillInProfileSteps(page);
  await page.getByLabel('Username').fill('zed');
  await expect(page.getByRole('button', { name: 'Next' })).toBeEnabled();
  await page.context().setOffline(true);
  await clickButton(page, 'Next');
  await page.waitForTimeout(1000);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.context().setOffline(false);
  await expect(heading(page, 'Find friends')).toBeVisible();
});

test('a user who is too young is rejected, also after a reload', async ({ page }) => {
  const refusal = "Based on the information you provided, we can't create an account for you right now";
  await openBirthday(page);
  await expect(page.getByRole('button', { name: 'Next' })).toBeDisabled();
  // Born this month, 13 years ago.
  await turnYearBack(page, 13);
  await clickButton(page, 'Next');
  await expect(page.getByText(refusal)).toBeVisible();
  await page.reload();
  await openBirthday(page);
  await expect(page.getByText(refusal)).toBeVisible();
});

test('"login" with an unknown number leads to signing up, "get started" with a known one signs in', async ({
  page,
  backend,
}) => {
  await clickButton(page, 'login');
  await page.getByRole('checkbox').click();
  await clickButton(page, 'Sign in with phone number');
  await verifyPhoneNumber(page, backend, unusedNumber);
  await answerPermissionsPage(page);
  await expect(heading(page, 'Birthday')).toBeVisible();
  await page.reload();

  await openBirthday(page);
  await turnYearBack(page, 30);
  await clickButton(page, 'Next');
  await verifyPhoneNumber(page, backend, backend.controls.person('ann').phone);
  await expect(homeTab(page)).toBeVisible();
});
