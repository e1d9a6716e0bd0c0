import { test } from './fixtures.ts';

test('a member scrolls through a circle’s posts and opens one', async ({ start }) => {
  const { phone, step } = await start({ as: 'ben', link: 'https://ombrel.example/c/street%20food' });
  await step('the page', () => phone.waitFor('see rules and members'));
  const swipeUp = () => phone.touch.drag(190, 600, 190, 200);
  await step('scrolled a little', swipeUp);
  await step('its posts', async () => {
    await swipeUp();
    await swipeUp();
  });
  await step('the post viewer', async () => {
    await phone.tap('video');
    await phone.waitFor('TOP POSTS ALL TIME');
  });
  await step('back', async () => {
    phone.back();
    await phone.waitFor('more options');
  });
});
