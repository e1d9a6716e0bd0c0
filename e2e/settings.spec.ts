import type { Page } from '@playwright/test';
import { somePosts } from '../backend/src/features/posts/sample/somePosts.ts';
import { peopleBlockedByTheo } from '../backend/src/features/settings/sample/peopleBlockedByTheo.ts';
import { postId } from '../backend/src/sample/posts.ts';
import { button, expect, heading, openAppAs, test } from './fixtures.ts';
import { openSettings } from './signingIn.ts';

const settingSwitch = (page: Page, name: string) => page.getByRole('switch', { name, exact: true });
const landingButton = (page: Page) => button(page, "let's get started");

/** Matches the end of the label, which starts with an emoji. */
async function openEntry(page: Page, name: string) {
  await openSettings(page);
  await button(page, new RegExp(`${name}$`)).click();
}

test.describe('with posts', () => {
  test.use({ backendOptions: { scenario: somePosts } });

  test('switching off two notification settings in quick succession saves both and changes no others', async ({
    page,
    backend,
  }) => {
    const { controls, data } = backend;
    const setSaved = (isSaved: boolean) =>
      controls.runAs(
        'ben',
        `mutation { savePostStatus(postId: "${postId('ownpost001')}", saveStatus: ${isSaved}) { success } }`,
      );
    data.notifications = [];
    await setSaved(true);
    await setSaved(false);
    expect(data.notifications).toHaveLength(1);
    await openAppAs(page, backend, 'ann');
    await openEntry(page, 'notification settings');
    const slowRequest = controls.planResponse('upsertNotificationSettings', { hold: true });
    await settingSwitch(page, 'saves').click();
    await settingSwitch(page, 'shares').click();
    // The page can be closed while the request is in flight.
    await button(page, 'back').click();
    await button(page, /notification settings$/).click();
    slowRequest.release();
    await expect(settingSwitch(page, 'shares')).not.toBeChecked();
    await expect(settingSwitch(page, 'saves')).not.toBeChecked();
    await expect(page.getByRole('switch', { checked: true })).toHaveCount(13);

    await setSaved(true);
    expect(data.notifications).toHaveLength(1);
  });
});

test('settings that failed to load show no switches, and a switch that failed to save turns back', async ({
  page,
  backend,
}) => {
  backend.controls.planResponse('getNotificationSettings', { refuse: 'Internal' });
  await openAppAs(page, backend, 'ann');
  await openEntry(page, 'notification settings');
  await button(page, 'okay').click();
  await expect(page.getByRole('switch')).toHaveCount(0);
  await button(page, 'try again').click();
  await expect(page.getByRole('switch', { checked: true })).toHaveCount(15);

  const slowRequest = backend.controls.planResponse('upsertNotificationSettings', {
    hold: true,
    refuse: 'Internal',
  });
  await settingSwitch(page, 'shares').click();
  await expect(settingSwitch(page, 'shares')).toHaveAttribute('aria-busy', 'true');
  slowRequest.release();
  await button(page, 'okay').click();
  await expect(settingSwitch(page, 'shares')).toHaveAttribute('aria-busy', 'false');
  await expect(settingSwitch(page, 'shares')).toBeChecked();
});

test('a member who only accepts messages from people they follow gets none from others', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  data.follows.set(controls.person('ann').id, controls.person('ben').id, false);
  await openAppAs(page, backend, 'ann');
  await openEntry(page, 'privacy settings');
  const followedOnlySwitch = settingSwitch(page, 'only receive dms from people you follow');
  controls.planResponse('updatePrivacySettings', { loseResponse: true });
  await followedOnlySwitch.click();
  await expect(followedOnlySwitch).toBeChecked();
  await expect(controls.sendMessage('ben', controls.chat('ann', 'ben').id, 'hi')).rejects.toThrow(
    'whom they follow',
  );
});

test.describe('with 25 blocked members', () => {
  test.use({ backendOptions: { scenario: peopleBlockedByTheo } });

  test('an unblocked member can be blocked again, and scrolling the list skips nobody', async ({
    page,
    backend,
  }) => {
    await openAppAs(page, backend, 'theo');
    await openEntry(page, 'blocked list');
    await button(page, 'unblock').nth(9).click();
    await expect(button(page, 'block')).toHaveCount(1);
    const seenNames = new Set<string>();
    await expect(async () => {
      for (const name of await page.getByText(/^boat_bargain_/).allTextContents()) seenNames.add(name);
      await page.mouse.move(200, 500);
      await page.mouse.wheel(0, 300);
      expect(seenNames.size).toBe(25);
    }).toPass({ intervals: [100] });
    await expect(page.getByText('boat_bargain_25')).toHaveCount(1);
  });
});

test('a member copies the link to their profile and invites a contact', async ({ page, backend }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await openAppAs(page, backend, 'ann');
  await openEntry(page, 'invite friends');
  await button(page, /copy$/).click();
  await expect(button(page, /copied$/)).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain('/u/ann');
  await button(page, 'contact access').click();
  await button(page, 'invite').first().click();
  await expect(page.getByText('1/8')).toBeVisible();
  await page.getByRole('textbox').fill('amara');
  await expect(button(page, 'invite')).toHaveCount(0);
  await expect(button(page, 'sent')).toHaveCount(1);
});

test('deleting an account requires typing exactly "delete" and frees its phone number', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  const { phone } = controls.person('ann');
  await openAppAs(page, backend, 'ann');
  await openEntry(page, 'privacy settings');
  await button(page, 'delete account').click();
  await button(page, 'yes, delete').click();
  const deleteButton = button(page, 'delete account').last();
  for (const word of ['Delete', 'delete ']) {
    await page.getByRole('textbox').fill(word);
    await expect(deleteButton).toBeDisabled();
  }
  await page.getByRole('textbox').fill('delete');
  await deleteButton.click();
  await expect(landingButton(page)).toBeVisible();
  await page.goBack().catch(() => undefined);
  await expect(page.getByRole('tab')).toHaveCount(0);
  expect([...data.people.values()].some((person) => person.phone === phone)).toBe(false);
});

test('deleting an account leads to the landing page and removes drafts, even if the response gets lost', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann', `/chat/${backend.controls.chat('ann', 'ben').id}`);
  await page.getByRole('textbox').fill('half written');
  const readStorage = () => page.evaluate(() => JSON.stringify([sessionStorage, localStorage]));
  await expect.poll(readStorage).toContain('half written');
  // App stores link to this address for users who have uninstalled the app.
  await page.goto('/delete_account');
  await page.getByRole('textbox').fill('delete');
  backend.controls.planResponse('deleteAccountRequest', { loseResponse: true });
  await button(page, 'delete account').last().click();
  await expect(landingButton(page)).toBeVisible();
  expect(await readStorage()).not.toContain('half written');
  await expect(page.getByRole('alert')).toHaveCount(0);
});

test('in a wide window, the back button has the same position on all pages', async ({ page, backend }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await openAppAs(page, backend, 'ann');
  await openSettings(page);
  await expect(heading(page, 'settings')).toBeVisible();
  const positionInSettings = await button(page, 'back').boundingBox();
  await button(page, 'back').click();
  await button(page, 'Edit profile').click();
  await expect(heading(page, 'edit profile')).toBeVisible();
  expect(await button(page, 'back').boundingBox()).toEqual(positionInSettings);
});
