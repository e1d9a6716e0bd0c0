import { expect } from '@playwright/test';
import { test } from './fixtures.ts';

test('a member follows someone on their profile and opens their own', async ({ start }) => {
  const { step } = await start({ as: 'ann', link: 'https://ombrel.example/u/ben' });
  await step('profile', async (phone) => {
    await phone.waitFor('Ben Osei');
    await phone.waitFor('second bowl. no regrets');
    // Quickly switching to another tab and back keeps the scroll position.
    await phone.touch.drag(200, 700, 200, 300);
    const positionOfPost = async () => phone.boxOf(await phone.waitFor(/^saturday at the market/)).y;
    const position = await positionOfPost();
    await phone.tap('Comments');
    await phone.tap('Posts');
    expect(await positionOfPost()).toBeCloseTo(position, 0);
    await phone.touch.drag(200, 300, 200, 750);
  });
  await step('follow', async (phone) => {
    await phone.tap('Follow');
    await phone.waitFor('Glitterbomb');
  });
  await step('comments', async (phone) => {
    await phone.tap('Comments');
    await phone.waitFor('then you pay next time');
  });
  await step('scrolled', async (phone) => {
    await phone.touch.drag(200, 700, 200, 300);
    // Scrolls into view below the collapsed header.
    await phone.waitFor('no!!');
  });
  await step('back', async (phone) => {
    await phone.tap('back');
    await phone.tap('@ann');
    await phone.waitFor('Ann Lindqvist');
  });
});
