import type { Page } from '@playwright/test';
import { slicesOf } from '../backend/src/data/slices.ts';
import { addToCircle } from '../backend/src/data/circles.ts';
import { someSlices } from '../backend/src/features/slices/sample/someSlices.ts';
import { addSamplePerson } from '../backend/src/sample/people.ts';
import { choosePictures } from './choosePictures.ts';
import { button, expect, heading, openAppAs, test } from './fixtures.ts';

test.use({ backendOptions: { scenario: someSlices } });

/** Most tests create a slice first, because the back end has no query for one: only mutations return slices. */
async function fillInSliceForm(page: Page) {
  await button(page, 'Create slice').click();
  await page.getByRole('textbox').first().fill('night owls');
  await page.getByRole('textbox').last().fill('awake at three');
}

test('a private slice stays private when it is edited, and its owner approves a join request', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  const cleo = addSamplePerson(data, 'cleo').id;
  addToCircle(data, controls.circle('random circle'), cleo, { role: 'MEMBER', joinedAt: data.now() });

  await openAppAs(page, backend, 'ann', '/features');
  await fillInSliceForm(page);
  await page.getByRole('switch', { name: /private/ }).click();
  await choosePictures(button(page, 'picture'), 1);
  controls.planResponse('createSlice', { loseResponse: true });
  await button(page, 'create a new slice').click();
  await button(page, 'okay').click();
  await button(page, 'create a new slice').click();
  await expect(heading(page, 'night owls')).toBeVisible();
  await expect(page.getByRole('img', { name: 'private slice' })).toBeVisible();
  await expect(heading(page, 'mods and director')).toBeVisible();
  await expect(heading(page, 'members')).toBeVisible();
  const slice = slicesOf(data)
    .values()
    .find(({ name }) => name === 'night owls')!;
  expect(slicesOf(data).size).toBe(2);
  // Untouched switches are sent too: another back end may treat missing ones as off.
  expect(controls.requests.of('createSlice')[0]?.variables).toMatchObject({
    createSliceInput: { private: true, discoverable: true },
  });

  for (const rules of ['whisper', '']) {
    await page.getByRole('tab', { name: 'rules' }).click();
    await button(page, 'edit rules').click();
    await page.getByRole('textbox').fill(rules);
    await button(page, 'save changes').click();
    await expect(page.getByText(rules || 'no rules yet')).toBeVisible();
  }
  await button(page, 'more options').click();
  await button(page, 'edit').click();
  await page.getByRole('textbox').first().fill('early birds');
  await button(page, 'save changes').click();
  await expect(heading(page, 'early birds')).toBeVisible();
  expect(slice).toMatchObject({ name: 'early birds', rules: '', isPrivate: true });
  // Each update contains both switches. Viewing a slice sends no update.
  const updates = controls.requests.of('updateSlice').map(({ variables }) => variables);
  expect(updates).toHaveLength(3);
  for (const { payload } of updates) expect(payload).toMatchObject({ private: true, discoverable: true });
  expect(slice.image).not.toBe('');

  await controls.runAs(
    'cleo',
    `mutation { joinSlices(joinSlicesInput: { sliceId: "${slice.id}" }) { success } }`,
  );
  // The button's label may already count the new request.
  await button(page, /pending/).click();
  await expect(page.getByText('cleo')).toBeVisible();
  await page.goBack();
  await button(page, '(1) pending').click();
  // The request is approved elsewhere first.
  await expect(button(page, 'approve')).toBeVisible();
  await controls.runAs(
    'ann',
    `mutation { accept(acceptRequestInput: { sliceId: "${slice.id}", userRequestedToJoinID: "${cleo}" }) { edges { cursorId } } }`,
  );
  await button(page, 'approve').click();
  await expect(button(page, 'approve')).toHaveCount(0);
  await page.goBack();
  await page.getByRole('tab', { name: 'members' }).click();
  await expect(page.getByText('cleo')).toHaveCount(1);
});

test('a member with a pending request to join a private slice can’t see its members', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann', '/features');
  await button(page, 'Slice details').click();
  await expect(heading(page, 'private slice')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'members' })).toHaveCount(0);
  await button(page, 'join').click();
  await expect(page.getByText('pending request')).toBeVisible();
  // The page shows the request before the back end has stored it.
  await expect
    .poll(() => [...slicesOf(backend.data).get('sliceId')!.requests.keys()])
    .toEqual([backend.controls.person('ann').id]);
});

test('a slice stays open if leaving it fails', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann', '/features');
  await fillInSliceForm(page);
  await button(page, 'create a new slice').click();
  await expect(button(page, 'slice chat')).toBeVisible();
  const leaveSlice = async () => {
    await button(page, 'more options').click();
    await button(page, 'leave').click();
    await button(page, 'leave slice').click();
  };
  backend.controls.planResponse('leaveSlice', { refuse: 'Internal' });
  await leaveSlice();
  await expect(page.getByRole('dialog', { name: 'oops!' })).toBeVisible();
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await expect(heading(page, 'night owls')).toBeVisible();
  await leaveSlice();
  await expect(heading(page, 'Features index')).toBeVisible();
});

test('a failed search for members shows an error', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann', '/features');
  await fillInSliceForm(page);
  await button(page, 'create a new slice').click();
  await expect(heading(page, 'mods and director')).toBeVisible();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  backend.controls.planResponse('slicesMembersConnection', { refuse: 'Internal' });
  await page.getByRole('textbox').fill('cleo');
  await expect(page.getByRole('dialog', { name: 'oops!' })).toBeVisible();
});
