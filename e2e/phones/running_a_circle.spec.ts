import { troubledCabin } from '../../backend/src/features/circles/sample/cabinTroubles.ts';
import { test } from './fixtures.ts';

test('running a circle', async ({ start }) => {
  const { step } = await start({
    as: 'ann',
    link: 'https://ombrel.example/c/the%20lindqvist%20cabin',
    backendOptions: { scenario: troubledCabin },
  });
  await step('new role', async (phone) => {
    await phone.tap('circle settings');
    await phone.tap('👥');
    await phone.tap('add');
    await phone.tap('role name');
    await phone.type('helper');
  });
  await step('colour', async (phone) => {
    await phone.tap('color picker, strawberry');
    await phone.tap('teal');
    await phone.tap('done');
  });
  await step('roles', async (phone) => {
    await phone.tap('back');
    await phone.tap('save changes');
    await phone.see('helper');
  });
  await step('word', async (phone) => {
    await phone.tap('back');
    await phone.tap('🚫️');
    await phone.tap('add word to the blacklist');
    await phone.tap('the word');
    await phone.type('spam');
  });
});
