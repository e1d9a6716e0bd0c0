import { test } from './fixtures.ts';

test('sharing and reporting a post', async ({ start }) => {
  const { phone, step } = await start({ as: 'ann' });
  await step('share sheet', async () => {
    await phone.see('Home');
    await phone.tap('share, 0');
    await phone.see('@ben');
  });
  await step('finding a friend', async () => {
    await phone.tap('write a message');
    await phone.type('look at this');
    await phone.tap('search through friends and contacts');
    await phone.type('ben');
  });
  await step('sent', async () => {
    await phone.tap('send');
    await phone.see('sent');
  });
  await step('report page', async () => {
    phone.back();
    await phone.tap('report');
    await phone.see('report reason');
  });
  await step('describing it', async () => {
    await phone.tap('report reason');
    await phone.tap('Other');
    await phone.tap('express your report here');
    await phone.type('that soup is mine');
  });
  await step('reported', async () => {
    await phone.tap('send reason');
    await phone.see('thank you!');
  });
});
