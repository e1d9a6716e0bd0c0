import { expect } from '@playwright/test';
import { test } from './fixtures.ts';

test('each error that nobody caught is reported once', async ({ start }) => {
  const { phone } = await start();
  await phone.see('Next');
  phone.app.tellRejected(phone.app.run(`new Error('in a promise')`));
  phone.app.run(`setTimeout(() => { throw new Error('in a timer'); })`);
  await expect.poll(() => phone.crashReports.toSorted()).toEqual(['in a promise', 'in a timer']);
  await phone.settle();
  expect(phone.crashReports).toHaveLength(2);
});

test('two taps before the app has answered the first open one page', async ({ start }) => {
  const { step } = await start({ as: 'ann' });
  await step('double tap', async (phone) => {
    const { x, y } = phone.boxOf(await phone.see('@ann'));
    await phone.touch.tap(x + 10, y + 10, { hold: 10, times: 2 });
    await phone.see('Edit profile');
  });
  await step('one step back', async (phone) => {
    phone.back();
    await phone.see('Home');
  });
});
