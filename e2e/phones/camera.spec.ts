import { test } from './fixtures.ts';

test('a photo and a film', async ({ start }) => {
  const { step } = await start({ as: 'ann' });
  await step('camera', async (phone) => {
    await phone.tap('add a post');
    await phone.see('take a picture');
  });
  await step('photo', async (phone) => {
    await phone.tap('take a picture');
    await phone.see('upload media');
  });
  await step('filming', async (phone) => {
    await phone.tap('back');
    await phone.tap('yes, discard');
    await phone.tap('video');
    await phone.tap('record');
    await phone.see('pause');
  });
  await step('film', async (phone) => {
    await phone.tap('finish the recording');
    await phone.see('upload media');
  });
});
