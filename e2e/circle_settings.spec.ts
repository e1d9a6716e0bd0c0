import { someCircles } from '../backend/src/features/circles/sample/someCircles.ts';
import { choosePictures } from './choosePictures.ts';
import { cabinPath, openCircleSettings } from './circles.ts';
import { button, expect, heading, openAppAs, test } from './fixtures.ts';

test.use({ backendOptions: { scenario: someCircles } });

test('a director’s changes to a circle are saved and change nothing else', async ({ page, backend }) => {
  const { controls } = backend;
  await openAppAs(page, backend, 'ann', cabinPath);
  await openCircleSettings(page, 'edit circle');
  await expect(button(page, 'save')).toBeDisabled();
  await page.getByRole('textbox').first().fill('Our hut');
  await button(page, 'circle avatar').click();
  await button(page, 'select an emoji').click();
  await button(page, '😄').click();
  // A single Shift+Tab leaves the grid of 2,000 emojis.
  await page.keyboard.press('ArrowLeft');
  await expect(button(page, '😃')).toBeFocused();
  await page.keyboard.press('Shift+Tab');
  await expect(button(page, '🏁')).toBeFocused();
  await button(page, 'confirm').click();
  const refusedRequest = controls.planResponse('updateCircle', { hold: true, refuse: 'Internal' });
  await button(page, 'save').click();
  await refusedRequest.arrived;
  // The form can't be edited while it is being saved.
  await expect(page.getByRole('textbox')).toHaveCount(0);
  refusedRequest.release();
  await button(page, 'okay').click();
  await expect(page.getByRole('textbox').first()).toHaveValue('Our hut');

  // Changes that failed to save are restored after a reload.
  await page.goto(cabinPath);
  await openCircleSettings(page, 'edit circle');
  await expect(page.getByRole('textbox').first()).toHaveValue('Our hut');
  // A lost response isn't shown as an error.
  controls.planResponse('updateCircle', { loseResponse: true });
  await button(page, 'save').click();
  await expect(heading(page, 'circle settings')).toBeVisible();

  await page.getByRole('button', { name: 'circle config' }).click();
  await page.getByRole('switch', { name: 'Polls' }).click();
  await button(page, 'save').click();
  await page.getByRole('button', { name: 'manage circle' }).click();
  // Waits until the sheet has slid in. Before that, scrolling to the next button would switch the tab.
  await page.getByRole('tab', { name: 'Rules' }).click();
  await button(page, 'edit rules').click();
  await page.getByRole('textbox').fill('');
  await button(page, 'save changes').click();
  await expect(page.getByText('no rules yet')).toBeVisible();

  await page.goto('/c/our%20hut');
  await expect(heading(page, 'our hut')).toBeVisible();
  const { image, rulesText, disabledOptions, kind, visibility } = controls.circle('Our hut');
  expect({ image, rulesText, off: [...disabledOptions], kind, visibility }).toEqual({
    image: '😄',
    rulesText: '',
    off: ['PollPosts'],
    kind: 'DEMOCRATIC',
    visibility: 'PRIVATE',
  });
});

test('confirming the preselected emoji replaces a circle’s picture', async ({ page, backend }) => {
  const circle = backend.controls.circle('the lindqvist cabin');
  Object.assign(circle, { image: '', imageFile: '/media/files/hut.png' });
  await openAppAs(page, backend, 'ann', cabinPath);
  await openCircleSettings(page, 'edit circle');
  await button(page, 'circle avatar').click();
  await button(page, 'select an emoji').click();
  await button(page, 'confirm').click();
  await button(page, 'save').click();
  await expect(heading(page, 'circle settings')).toBeVisible();
  expect([circle.image, circle.imageFile]).toEqual(['😀', '']);
});

test('the new cover of a circle stays visible while its stored copy loads', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann', cabinPath);
  await openCircleSettings(page, 'edit circle');
  await choosePictures(button(page, 'change the cover'), 1);
  await page.route('**/media/files/**', () => {});
  await button(page, 'save').click();
  await expect(heading(page, 'circle settings')).toBeVisible();
  await page.goBack();
  await expect(page.locator('img[src^="blob:"]').first()).toBeInViewport();
});

test('leaving with unsaved changes asks whether to save or discard them', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann', cabinPath);
  await openCircleSettings(page, 'edit circle');
  const description = page.getByRole('textbox').last();
  await description.fill('');
  await button(page, 'back').last().click();
  await expect(button(page, 'save changes')).toBeDisabled();
  await button(page, 'cancel').click();
  await expect(button(page, 'cancel')).toHaveCount(0);
  await description.fill('a roof and a stove');
  await page.goBack();
  await button(page, 'discard changes').click();
  await page.getByRole('button', { name: 'edit circle' }).click();
  await expect(description).toHaveValue('who has the keys, who brings the firewood');
  await description.fill('a roof and a stove');
  await page.goBack();
  await button(page, 'save changes').click();
  await expect(heading(page, 'circle settings')).toBeVisible();
  expect(backend.controls.circle('the lindqvist cabin').description).toBe('a roof and a stove');
});

test('a member who only manages comments can change nothing else in the circle settings', async ({
  page,
  backend,
}) => {
  const circle = backend.controls.circle('the lindqvist cabin');
  const noRights = {
    canManageCircle: false,
    canManageUsers: false,
    canManageReports: false,
    canManagePosts: false,
  };
  circle.customRoles.push({
    ...noRights,
    ...{ canPost: true, canSendMsg: true, canEmbedLinks: true, canAttachFiles: true },
    ...{ canManageMessages: false, canManageRoles: false, canManageComments: true },
    ...{ circleId: circle.id, roleId: 'helper', name: 'helper', emoji: '', color: 'tiger' },
  });
  circle.members.get(backend.controls.person('ben').id)!.roleIds.push('helper');
  await openAppAs(page, backend, 'ben', cabinPath);
  await openCircleSettings(page, 'edit circle');
  await expect(heading(page, 'Editing circle is restricted')).toBeVisible();
  await button(page, 'close').click();
  await expect(page.getByText('link Discord')).toHaveCount(0);
  await page.getByRole('button', { name: 'circle config' }).click();
  await page.getByRole('switch', { name: 'Polls' }).click();
  await expect(heading(page, 'Configuration change restricted')).toBeVisible();
  await button(page, 'close').click();
  await page.getByRole('switch', { name: 'Comments' }).click();
  await button(page, 'save').click();
  await expect(heading(page, 'circle settings')).toBeVisible();
  expect([...circle.disabledOptions]).toEqual(['Comments']);
});

test('a circle stays connected to Discord until its director revokes the connection', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann', cabinPath);
  await openCircleSettings(page, 'link Discord');
  await page.getByRole('textbox').fill('discord.com/channels/12');
  // The address isn't stored, so leaving asks for confirmation.
  await page.goBack();
  await button(page, 'cancel').click();
  await button(page, 'connect').click();
  await expect(page.getByText('this isn’t the address of a Discord webhook')).toBeVisible();
  await button(page, 'okay').click();
  await page.getByRole('textbox').fill('https://discord.com/api/webhooks/12/abc');
  await button(page, 'connect').click();
  await expect(page.getByText('*a server is already connected')).toBeVisible();
  await page.goBack();
  await expect(heading(page, 'circle settings')).toBeVisible();
  await page.goto(cabinPath);
  await openCircleSettings(page, 'link Discord');
  await expect(page.getByText('*a server is already connected')).toBeVisible();
  await expect(page.getByRole('textbox')).toHaveValue('');
  await button(page, 'revoke').click();
  await button(page, 'yes, revoke').click();
  await expect(button(page, 'connect')).toBeVisible();
});
