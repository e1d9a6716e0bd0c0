import { expect } from '@playwright/test';
import { test } from './fixtures.ts';

test('a member creates a group, removes someone and adds them again', async ({ start }) => {
  const { step } = await start({ as: 'ann' });
  await step('members chosen', async (phone) => {
    await phone.tap('Chat');
    await phone.tap('Dms');
    await phone.tap('new message');
    await phone.tap('search user');
    await phone.type('ros');
    await phone.tap('rosa');
    await phone.tap('amara');
  });
  await step('first message', async (phone) => {
    await phone.tap('group name (optional)');
    await phone.type('trip');
    await phone.tap('write a message');
    await phone.type('hi');
  });
  await step('created', async (phone) => {
    await phone.tap('send');
    await phone.waitFor('3 members');
    await phone.waitFor('hi');
    // The message field keeps the focus, so typing continues.
    await phone.type('who brings what?');
  });
  await step('settings', async (phone) => {
    await phone.tap('more options');
    await phone.waitFor('leave group');
  });
  await step('members', async (phone) => {
    await phone.tap('members');
    await phone.waitFor('admin');
  });
  await step('remove dialog', async (phone) => {
    await phone.tap('remove rosa');
    await phone.waitFor('yes, remove');
  });
  await step('removed', async (phone) => {
    await phone.tap('yes, remove');
    await phone.waitFor('2 members');
  });
  await step('added again', async (phone) => {
    await phone.tap('add members');
    await phone.tap('search user');
    await phone.type('ros');
    await phone.tap('rosa');
    await phone.waitFor('added');
  });
});

test('selecting users for a group doesn’t move the others', async ({ start }) => {
  const { step } = await start({ as: 'ann' });
  await step('selected', async (phone) => {
    for (const name of ['Chat', 'Dms', 'new message']) await phone.tap(name);
    const top = async () => Math.round(phone.boxOf(await phone.waitFor('ben')).y);
    const before = await top();
    for (const name of ['amara', 'arjun']) await phone.tap(name);
    await phone.waitFor('group name (optional)');
    await phone.settle();
    expect(await top()).toBe(before);
  });
});

test('a search in a list that was scrolled shows all results', async ({ start }) => {
  const { step } = await start({ as: 'ann' });
  await step('found', async (phone) => {
    for (const name of ['Chat', 'Dms', 'new message']) await phone.tap(name);
    // The list loads two pages.
    await phone.settle();
    await phone.touch.drag(190, 600, 190, 200);
    await phone.settle();
    await phone.tap('search user');
    // Also finds users who were in view.
    await phone.type('a');
    await phone.tap('aiko');
    await phone.waitFor('remove aiko');
  });
});

const otherChats = [
  ['Dms', '@ben', 'follow'],
  ['my circles', 'the lindqvist cabin', 'leave'],
] as const;
for (const [section, chat, action] of otherChats)
  test(`a chat in "${section}" can be muted in its settings`, async ({ start }) => {
    const { step } = await start({ as: 'ann' });
    await step('chat', async (phone) => {
      await phone.tap('Chat');
      await phone.tap(section);
      await phone.tap(chat);
      await phone.waitFor('write a message');
    });
    await step('settings', async (phone) => {
      await phone.tap(chat);
      await phone.waitFor(action);
    });
    await step('muted', async (phone) => {
      await phone.tap('mute');
      await phone.waitFor('unmute');
    });
  });
