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
