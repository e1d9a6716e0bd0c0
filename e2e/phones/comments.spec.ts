import { test } from './fixtures.ts';

test('a comment', async ({ start }) => {
  const { step } = await start({ as: 'ann', link: 'https://ombrel.example/p/photo00001' });
  await step('post', (phone) => phone.see('Leave a comment'));
  await step('writing', async (phone) => {
    await phone.tap('Leave a comment');
    await phone.settle();
    await phone.type('hello from a phone');
  });
  await step('written', async (phone) => {
    await phone.tap('Post');
    await phone.see('hello from a phone');
  });
});
