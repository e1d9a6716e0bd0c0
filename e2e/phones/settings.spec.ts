import { test } from './fixtures.ts';

test('the settings, up to the way out', async ({ start }) => {
  const { step } = await start({ as: 'theo' });
  await step('settings', async (phone) => {
    await phone.tap('@theo');
    await phone.tap('settings');
    await phone.see('blocked list');
  });
  await step('blocked people', async (phone) => {
    await phone.tap('blocked list');
    await phone.tap('unblock');
    await phone.see('block');
    phone.back();
  });
  await step('notifications', async (phone) => {
    await phone.tap('notification settings');
    await phone.tap('saves');
    phone.back();
  });
  await step('invitations', async (phone) => {
    await phone.tap('invite friends');
    await phone.see('Share this link to your profile');
    await phone.tap('close');
  });
  await step('guidelines', async (phone) => {
    await phone.tap('community guidelines');
    await phone.see('Ombrel Community Guidelines');
    phone.back();
  });
  await step('about', async (phone) => {
    await phone.tap('about Ombrel');
    await phone.see('give feedback');
    phone.back();
  });
  await step('privacy', async (phone) => {
    await phone.tap('privacy settings');
    await phone.tap('only receive dms from people you follow');
  });
  await step('leaving', async (phone) => {
    await phone.tap('delete account');
    await phone.tap('yes, delete');
    await phone.tap('delete');
    await phone.type('delete');
    await phone.tap('delete account');
    await phone.see("let's get started");
  });
});
