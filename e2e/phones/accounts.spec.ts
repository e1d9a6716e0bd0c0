import { test } from './fixtures.ts';
import { afterFirstStart, agreeToTerms } from './signingIn.ts';

test('a member links their Roblox and Discord accounts', async ({ start }) => {
  const { step } = await start({ as: 'ann', link: 'https://ombrel.example/u/ann' });
  await step('Roblox name', async (phone) => {
    await phone.tap('Roblox');
    await phone.waitFor('Add Account');
    await phone.tap('Enter Roblox username here');
    await phone.type('AnnBuilds');
    await phone.tap('Done');
    await phone.waitFor('Share');
  });
  await step('all accounts', async (phone) => {
    await phone.settle();
    await phone.tap('Roblox');
    await phone.waitFor('Account Added');
    await phone.tap('connect accounts');
    await phone.waitFor('add accounts to your profile');
  });
  await step('linked', async (phone) => {
    await phone.tap('Discord');
    await phone.waitFor('congratulations');
  });
});

test('signing in by user name shows a captcha, and with Discord it asks for a birthday', async ({
  start,
}) => {
  const { step } = await start({ storage: afterFirstStart() });
  await step('sign-in methods', async (phone) => {
    await phone.tap('login');
    await agreeToTerms(phone);
  });
  await step('captcha', async (phone) => {
    await phone.tap('Sign in with username');
    await phone.tap('Username');
    await phone.type('ann');
    await phone.tap('Next');
    await phone.waitFor('reCAPTCHA');
    await phone.settle();
  });
  await step('back', async (phone) => {
    phone.back();
    await phone.waitFor('Username');
    await phone.settle();
    phone.back();
    await phone.waitFor('Sign in with Discord');
  });
  await step('birthday', async (phone) => {
    await phone.settle();
    await phone.tap('Sign in with Discord');
    await phone.waitFor('Birthday');
  });
});
