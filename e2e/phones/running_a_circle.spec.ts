import { circleToModerate } from '../../backend/src/features/circles/sample/circleToModerate.ts';
import { test } from './fixtures.ts';

const cabinOptions = {
  as: 'ann',
  link: 'https://ombrel.example/c/the%20lindqvist%20cabin',
  backendOptions: { scenario: circleToModerate },
};

test('a director creates a role and blacklists a word', async ({ start }) => {
  const { step } = await start(cabinOptions);
  await step('new role', async (phone) => {
    await phone.tap('circle settings');
    await phone.tap('👥');
    await phone.tap('add');
    await phone.tap('role name');
    await phone.type('helper');
  });
  await step('color', async (phone) => {
    await phone.tap('color picker, strawberry');
    await phone.tap('teal');
    await phone.tap('done');
  });
  await step('roles', async (phone) => {
    await phone.tap('back');
    await phone.tap('save changes');
    // "key keeper" shows that the editor, which contains "helper" too, has closed.
    await phone.waitFor('key keeper');
    await phone.waitFor('helper');
  });
  await step('blacklisted word', async (phone) => {
    await phone.tap('back');
    await phone.tap('🚫️');
    await phone.tap('add word to the blacklist');
    await phone.tap('the word');
    await phone.type('spam');
  });
});

test('a director reviews reports and bans a user', async ({ start }) => {
  const { step } = await start(cabinOptions);
  // Each step ends where a sheet closes: the sheet blocks taps until then, and steps wait for the end of animations.
  await step('reports', async (phone) => {
    await phone.tap('circle settings');
    await phone.tap('🚩️');
    await phone.waitFor('@ben reported a message');
  });
  await step('message', async (phone) => {
    await phone.tap('@ben reported a message');
    await phone.tap('resolve with no action');
    await phone.tap('yes, resolve');
  });
  await step('post', async (phone) => {
    await phone.tap('@ben reported a post');
    await phone.tap('report actions');
    await phone.tap('remove post');
  });
  await step('reason', async (phone) => {
    await phone.tap('the reason for removing the post');
    await phone.type('no ads');
  });
  await step('comment', async (phone) => {
    await phone.tap('confirm');
    await phone.tap('@ben reported a comment');
    await phone.waitFor('still half price');
  });
  await step('list', (phone) => Promise.resolve(phone.back()));
  await step('settings', (phone) => Promise.resolve(phone.back()));
  await step('banned', async (phone) => {
    await phone.tap('⛔');
    await phone.waitFor('50 hrs remaining');
  });
  await step('users to ban', async (phone) => {
    await phone.tap('ban user');
    await phone.waitFor('yuki');
  });
  await step('ban', async (phone) => {
    await phone.tap('ban');
    await phone.waitFor('permanently');
  });
  await step('user banned', async (phone) => {
    await phone.tap('ban');
    await phone.waitFor('yuki');
  });
});

test('a director invites a user to a circle', async ({ start }) => {
  const { step } = await start(cabinOptions);
  await step('invitation methods', async (phone) => {
    await phone.tap('circle settings');
    await phone.tap('📨');
    await phone.waitFor('copy invite link');
  });
  await step('users to invite', async (phone) => {
    await phone.tap('invite by username');
    await phone.waitFor('yuki');
  });
  await step('invited', async (phone) => {
    await phone.tap('invite');
    await phone.waitFor('invited');
  });
  await step('search without results', async (phone) => {
    await phone.tap('search user');
    await phone.type('zz');
    await phone.waitFor('there’s nothing to show');
  });
});
