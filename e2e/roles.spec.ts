import { circleToModerate } from '../backend/src/features/circles/sample/circleToModerate.ts';
import { cabinPath, openCircleSettings } from './circles.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';

test.use({ backendOptions: { scenario: circleToModerate } });

test('a new role colors its member’s name and gives them access to the circle settings', async ({
  page,
  backend,
  openBrowserAs,
}) => {
  const { controls } = backend;
  const circle = controls.circle('the lindqvist cabin');
  await openAppAs(page, backend, 'ann', cabinPath);
  const openNewRole = async () => {
    await openCircleSettings(page, 'roles');
    await button(page, 'add').click();
  };
  await openNewRole();
  await page.getByRole('textbox').last().fill('Helper');
  await page.getByRole('switch', { name: 'manage comments' }).click();
  await button(page, /color picker/).click();
  await page.getByRole('radio', { name: 'teal' }).click();
  await page.getByRole('radio', { name: 'banana' }).click();
  await button(page, 'reset').click();
  await button(page, 'color picker, strawberry').click();
  await page.getByRole('radio', { name: 'teal' }).click();
  await button(page, 'done').click();
  controls.planResponse('createCircleCustomRole', { refuse: 'Internal' });
  await button(page, 'save changes').click();
  await button(page, 'okay').click();

  // The unsaved role is restored after a reload, and a lost response creates no duplicate.
  await page.goto(cabinPath);
  await openNewRole();
  controls.planResponse('createCircleCustomRole', { loseResponse: true });
  await button(page, 'save changes').click();
  await expect(button(page, 'edit helper')).toBeVisible();
  expect(circle.customRoles.filter(({ name }) => name === 'Helper')).toMatchObject([
    { color: 'teal', canManageComments: true, canManageUsers: false, canPost: true },
  ]);

  // Asks for confirmation, because the edit button is right next to it.
  await button(page, 'delete bird feeder').click();
  await expect(page.getByText('everybody who holds this role loses it.')).toBeVisible();
  expect(circle.customRoles.some(({ name }) => name === 'bird feeder')).toBe(true);
  await button(page, 'delete').click();
  await expect(button(page, 'delete bird feeder')).toHaveCount(0);

  await button(page, 'back').last().click();
  await page.getByRole('button', { name: 'manage circle' }).click();
  await page.getByRole('tab', { name: 'Members' }).click();
  await button(page, 'edit roles, ben').click();
  await page.getByRole('checkbox', { name: 'default' }).click();
  await expect(page.getByText('This role can not be unassigned from this user.')).toBeVisible();
  await button(page, 'close').last().click();
  await page.getByRole('checkbox', { name: 'helper' }).click();
  await expect(page.getByRole('checkbox', { name: 'helper' })).toBeChecked();
  await button(page, 'close').last().click();
  await expect(page.getByText('ben', { exact: true }).last()).toHaveCSS('color', 'rgb(33, 129, 129)');

  const ben = await openBrowserAs('ben', cabinPath);
  await openCircleSettings(ben, 'roles');
  await expect(ben.getByRole('heading', { name: 'Managing roles is restricted' })).toBeVisible();
});
