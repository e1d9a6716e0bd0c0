import { personId } from '../../backend/src/sample/people.ts';
import { test } from './fixtures.ts';

test('a member opens the list of a circle’s members, follows one and starts a chat', async ({ start }) => {
  const { step } = await start({
    as: 'ann',
    link: 'https://ombrel.example/c/street%20food',
    prepare: ({ data }) => data.follows.set(personId('ben'), personId('ann'), true),
  });
  await step('rules', async (phone) => {
    await phone.tap('see rules and members');
    await phone.waitFor(/no chains/);
  });
  await step('members', async (phone) => {
    // Swiping right on the first tab changes nothing.
    await phone.touch.drag(60, 600, 340, 600);
    await phone.waitFor(/no chains/);
    await phone.touch.drag(340, 600, 60, 600);
    await phone.waitFor('ben');
  });
  await step('member', async (phone) => {
    await phone.tap('ben');
    await phone.tap('Follow');
    await phone.waitFor('Glitterbomb');
  });
  await step('chat', async (phone) => {
    await phone.tap('Chat');
    await phone.waitFor('@ben');
  });
});
