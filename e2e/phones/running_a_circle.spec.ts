import { troubledCabin } from '../../backend/src/features/circles/sample/cabinTroubles.ts';
import { test } from './fixtures.ts';

const inTheCabin = {
  as: 'ann',
  link: 'https://ombrel.example/c/the%20lindqvist%20cabin',
  backendOptions: { scenario: troubledCabin },
};

test('running a circle', async ({ start }) => {
  const { step } = await start(inTheCabin);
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
    // The editor, which has the name as well, is gone.
    await phone.see('key keeper');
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

test('deciding on reports and banning', async ({ start }) => {
  const { step } = await start(inTheCabin);
  // A sheet takes the taps until it has gone, so each step ends where one closes.
  await step('reports', async (phone) => {
    await phone.tap('circle settings');
    await phone.tap('🚩️');
    await phone.see('@ben reported a message');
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
    await phone.see('still half price');
  });
  await step('list', (phone) => Promise.resolve(phone.back()));
  await step('settings', (phone) => Promise.resolve(phone.back()));
  await step('banned', async (phone) => {
    await phone.tap('⛔');
    await phone.see('50 hrs remaining');
  });
  await step('whom to ban', async (phone) => {
    await phone.tap('ban user');
    await phone.see('yuki');
  });
  await step('ban', async (phone) => {
    await phone.tap('ban');
    await phone.see('permanently');
  });
  await step('one more banned', async (phone) => {
    await phone.tap('ban');
    await phone.see('yuki');
  });
});

test('inviting to a circle', async ({ start }) => {
  const { step } = await start(inTheCabin);
  await step('ways', async (phone) => {
    await phone.tap('circle settings');
    await phone.tap('📨');
    await phone.see('copy invite link');
  });
  await step('people', async (phone) => {
    await phone.tap('invite by username');
    await phone.see('yuki');
  });
  await step('invited', async (phone) => {
    await phone.tap('invite');
    await phone.see('invited');
  });
  await step('nobody', async (phone) => {
    await phone.tap('search user');
    await phone.type('zz');
    await phone.see('there’s nothing to show');
  });
});
