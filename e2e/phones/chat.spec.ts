import { test } from './fixtures.ts';

test('a chat', async ({ start }) => {
  const { step } = await start({ as: 'ann' });
  await step('chats', async (phone) => {
    await phone.tap('Chat');
    await phone.tap('Dms');
  });
  await step('messages', async (phone) => {
    await phone.tap('@ben');
    await phone.see('write a message');
  });
  await step('sent', async (phone) => {
    await phone.tap('write a message');
    await phone.type('good morning');
    await phone.tap('send');
    await phone.see('good morning');
  });
  await step('menu', async (phone) => {
    await phone.tap('good morning', 700);
    await phone.tap('delete message');
  });
});
