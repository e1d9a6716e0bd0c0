import { resolve } from 'node:path';
import { expect } from '@playwright/test';
import { test } from './fixtures.ts';

test('a member writes a post and sends it to a contact', async ({ start }) => {
  const contactPhoto = resolve('packages/ombrel_ui_components/assets/app/icon.png');
  const storage = { secrets: new Map<string, string>(), photos: [contactPhoto] };
  const { backend, step } = await start({ as: 'ann', storage });
  await step('composer', async (phone) => {
    await phone.tap('add a post');
    await phone.tap('thought');
  });
  await step('thought', async (phone) => {
    await phone.tap('what’s on your mind? 🤔');
    await phone.type('hello from a phone');
  });
  await step('discard dialog', async (phone) => {
    await phone.tap('close the keyboard');
    phone.back();
    await phone.waitFor('discard changes');
    await phone.tap('cancel');
  });
  await step('link', (phone) => phone.tap('link'));
  await step('poll', (phone) => phone.tap('poll'));
  await step('choice of circle', async (phone) => {
    await phone.tap('thought');
    await phone.tap('send');
    await phone.waitFor('My profile');
  });
  await step('posted', async (phone) => {
    await phone.tap('My profile');
    await phone.waitFor('Home');
  });
  await expect
    .poll(() => backend.data.posts.all.at(-1)?.content)
    .toMatchObject({ text: 'hello from a phone' });
  await step('sent to a contact', async (phone) => {
    await phone.tap(/uploaded$/);
    await phone.waitFor('successfully posted');
    await phone.tap('search through friends and contacts');
    await phone.type('osei');
    await expect.poll(() => phone.visibleTexts().filter((text) => text === 'send')).toHaveLength(1);
    await phone.tap('send');
    await phone.waitFor('sent');
    // Ben's picture comes from the address book.
    const contactPictures = phone
      .allViews()
      .filter(({ props }) => JSON.stringify(props.source)?.includes(contactPhoto));
    expect(contactPictures).toHaveLength(1);
  });
  await step('at the top of the feed', async (phone) => {
    await phone.tap('close');
    await phone.waitFor('hello from a phone');
  });
});
