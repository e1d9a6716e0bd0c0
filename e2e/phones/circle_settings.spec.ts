import { test } from './fixtures.ts';

test('a member creates a circle and edits it', async ({ start }) => {
  const { step } = await start({ as: 'ben' });
  await step('form', async (phone) => {
    await phone.tap('menu');
    await phone.tap('new circle');
    await phone.tap('what’s this circle called?');
    await phone.type('tea time');
    await phone.tap('what’s the circle about?');
    await phone.type('all about tea');
  });
  await step('group', async (phone) => {
    // The keyboard covers the button until the form is scrolled.
    await phone.touch.drag(190, 330, 190, 130);
    await phone.tap('pick a group');
    await phone.tap('food');
  });
  await step('options', async (phone) => {
    await phone.tap('next');
    await phone.tap('Polls');
  });
  await step('created', async (phone) => {
    await phone.tap('save');
    await phone.waitFor('congrats!');
  });
  await step('settings', async (phone) => {
    await phone.tap('awesome');
    await phone.tap('circle settings');
    await phone.waitFor('link Discord');
  });
  await step('emoji', async (phone) => {
    await phone.tap('✍️');
    await phone.tap('circle avatar');
    await phone.tap('select an emoji');
  });
  await step('edited', async (phone) => {
    await phone.tap('😄');
    await phone.tap('confirm');
    await phone.tap('save');
    await phone.waitFor('circle settings');
  });
});
