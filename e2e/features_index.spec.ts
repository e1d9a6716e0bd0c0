import { expect, openAppAs, test } from './fixtures.ts';

/** The entries, each with a text on the page that it opens. */
const expectedTexts = {
  'Main Page': 'Home',
  Onboarding: "let's get started",
  PrivateProfile: 'Edit profile',
  'Discovery Explore': 'trending circles',
  'Public Profile': '@obby_builder',
  'Photo Editor': 'Pick an image to edit',
  'Video Editor Sample': 'Video editor sample page',
  'Circle Settings': 'blacklisted words',
  'In-App Notifications': '@ben likes your post',
  'Sell seeds': 'my seed holdings',
  'Circle election': 'live results',
  'Show info seed dialog': 'what are seeds',
  'Glitter bomb notification': '@ben glitterbombed you',
  'Circle details': 'courses to fall off, and who fell first',
  'Create slice': 'slice of random circle',
  'Slice details': 'private slice',
  'Force Update Popup': 'new release!',
  'About Elections': 'how it works',
  'Create circle role': 'create a new role',
  'Link Discord': 'Discord Integration',
  'Pods Categories': 'pods categories',
  'Preview pod': 'launch AI Image Generator',
  'Pod enabled successfully': 'you added AI Image Generator to #roblox',
  'Connect accounts': 'add accounts to your profile',
  'Social account linked successfully': 'Connected at 14.06.2023',
  'Welcome page': 'Dive into circles',
  'Roblox connect confirmation page': 'Would you like to connect your Roblox account?',
  'Roblox connect form page': 'Connect Account',
  'Open Profile Bottom Sheet': 'obby_builder',
  'Open Profile Vibe Check': 'Comment Vibe',
};

const overlays = ['In-App Notifications', 'Glitter bomb notification'];

test.use({ backendOptions: { scenario: undefined } });

test('every entry of the features index opens its page without errors', async ({ page, backend }) => {
  const errors: string[] = [];
  let entry = '';
  page.on('console', (message) => message.type() === 'error' && errors.push(`${entry}: ${message.text()}`));
  page.on('pageerror', (error) => errors.push(`${entry}: ${error.message}`));
  await openAppAs(page, backend, 'ann', '/features');
  const index = page.getByRole('heading', { name: 'Features index' });
  const entries = page.getByTestId('entries').getByRole('button');
  await expect(entries).toHaveText(Object.keys(expectedTexts));
  let text = '';
  for ([entry, text] of Object.entries(expectedTexts)) {
    await entries.getByText(entry, { exact: true }).click();
    await expect(page.getByText(text).filter({ visible: true }).first()).toBeInViewport();
    if (overlays.includes(entry)) continue;
    if (entry === 'Main Page') await page.goto('/features');
    else await page.goBack();
    await expect(index).toBeVisible();
  }
  expect(errors).toEqual([]);
});
