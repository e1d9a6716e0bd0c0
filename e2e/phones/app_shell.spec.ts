import { expect } from '@playwright/test';
import { somePosts } from '../../backend/src/features/posts/sample/somePosts.ts';
import { test } from './fixtures.ts';

test('each uncaught error is reported once', async ({ start }) => {
  const { phone } = await start();
  await phone.waitFor('Next');
  phone.app.reportRejection(phone.app.run(`new Error('in a promise')`));
  phone.app.run(`setTimeout(() => { throw new Error('in a timer'); })`);
  await expect.poll(() => phone.crashReports.toSorted()).toEqual(['in a promise', 'in a timer']);
  await phone.settle();
  expect(phone.crashReports).toHaveLength(2);
});

test('a double tap opens only one page', async ({ start }) => {
  const { step } = await start({ as: 'ann' });
  await step('double tap', async (phone) => {
    const { x, y } = phone.boxOf(await phone.waitFor('@ann'));
    await phone.touch.tap(x + 10, y + 10, { holdTime: 10, times: 2 });
    await phone.waitFor('Edit profile');
  });
  await step('one step back', async (phone) => {
    phone.back();
    await phone.waitFor('Home');
  });
});

test('empty lists show a notice', async ({ start }) => {
  const { step } = await start({
    as: 'ann',
    link: 'https://ombrel.example/p/photo00001',
    backendOptions: { scenario: somePosts },
  });
  const emptyNotice = 'there’s nothing to show';
  await step('collections', async (phone) => {
    await phone.tap('save, 0');
    await phone.tap('saved to general');
    await phone.waitFor(emptyNotice);
  });
  await step('recent circles', async (phone) => {
    await phone.tap('cancel');
    await phone.tap('back');
    await phone.tap('menu');
    await phone.tap('view all');
    await phone.waitFor(emptyNotice);
  });
  await step('roles', async (phone) => {
    await phone.tap('back');
    await phone.tap('street food');
    await phone.tap('circle settings');
    await phone.tap('👥');
    await phone.waitFor(emptyNotice);
  });
  await step('chat', async (phone) => {
    await phone.tap('back');
    await phone.tap('back');
    await phone.tap('Chat');
    await phone.waitFor('nobody has written yet');
  });
});
