import { expect } from '@playwright/test';
import { someChats } from '../../backend/src/features/chat/sample/someChats.ts';
import { test } from './fixtures.ts';

test('a member shares a post with a friend', async ({ start }) => {
  const { phone, step } = await start({ as: 'ann', backendOptions: { scenario: someChats } });
  await step('sheet', async () => {
    await phone.waitFor('Home');
    expect(phone.screenReaderTexts()).toContain('menu');
    await phone.tap('share, 0');
    await phone.waitFor('@ben');
  });
  await step('screen readers find the sheet, but not the page below', async () => {
    const { screenReaderTexts } = phone;
    expect(screenReaderTexts()).toContain('write a message');
    expect(screenReaderTexts()).not.toContain('menu');
    expect(screenReaderTexts()).not.toContain('share, 0');
  });
  await step('finding a friend', async () => {
    await phone.tap('write a message');
    await phone.type('look at this');
    await phone.tap('search through friends and contacts');
    await phone.type('ben');
    await expect.poll(() => phone.findView('@cleo')).toBeUndefined();
  });
  await step('sent', async () => {
    await phone.tap('send');
    await phone.waitFor('sent');
  });
});

test('a member reports a post', async ({ start }) => {
  // A post without comments, because each comment also has "more options".
  const { phone, step } = await start({ as: 'ann', link: 'https://ombrel.example/p/text000002' });
  await step('menu', () => phone.tap('more options'));
  await step('page', async () => {
    await phone.tap('report');
    await phone.tap('report reason');
  });
  await step('describing it', async () => {
    await phone.tap('Other');
    await phone.tap('express your report here');
    await phone.type('those dumplings are mine');
  });
  await step('reported', async () => {
    await phone.tap('send reason');
    await phone.tap('okay');
  });
});
