import { test } from './fixtures.ts';

test('a member changes their user name and searches their followers', async ({ start }) => {
  const { step } = await start({ as: 'ann' });
  await step('form', async (phone) => {
    await phone.tap('@ann');
    await phone.tap('Edit profile');
    await phone.waitFor('Username');
  });
  await step('name', async (phone) => {
    await phone.tap('Username');
    await phone.type('2');
  });
  await step('unsaved changes', async (phone) => {
    await phone.tap('back');
    await phone.waitFor('unsaved profile info');
  });
  await step('saved', async (phone) => {
    await phone.tap('save changes');
    await phone.waitFor('@ann2');
  });
  await step('followers', async (phone) => {
    await phone.tap('Followers');
    await phone.tap('search user');
    await phone.type('b');
    await phone.waitFor('ben');
  });
});
