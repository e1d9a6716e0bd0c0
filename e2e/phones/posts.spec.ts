import { test } from './fixtures.ts';

test('feed and viewer', async ({ start }) => {
  const { phone, step } = await start({ as: 'ann' });
  await step('first post', () => phone.see('Home'));
  const swipeUp = () => phone.touch.drag(190, 600, 190, 200);
  // Every kind of post passes by on the way to the first video.
  for (let post = 2; post < 15 && !phone.find('unmute'); post++) await step(`post ${post}`, swipeUp);
  await step('viewer', async () => {
    await phone.touch.tap(190, 300);
    await phone.see('back');
  });
  await step('feed again', async () => {
    phone.back();
    await phone.see('Home');
  });
});
