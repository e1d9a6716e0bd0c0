import { test } from './fixtures.ts';

test('a circle with its posts', async ({ start }) => {
  const { phone, step } = await start({ as: 'ben', link: 'https://ombrel.example/c/street%20food' });
  await step('the page', () => phone.see('see rules and members'));
  const swipeUp = () => phone.touch.drag(190, 600, 190, 200);
  await step('a little down', swipeUp);
  await step('its posts', async () => {
    await swipeUp();
    await swipeUp();
  });
  await step('the viewer', async () => {
    await phone.tap('video');
    await phone.see('TOP POSTS ALL TIME');
  });
  await step('back', async () => {
    phone.back();
    await phone.see('more options');
  });
});
