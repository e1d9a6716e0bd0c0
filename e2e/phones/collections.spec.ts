import { setTimeout as wait } from 'node:timers/promises';
import { someCollections } from '../../backend/src/features/collections/sample/someCollections.ts';
import { test } from './fixtures.ts';

test('collections', async ({ start }) => {
  const { phone, step } = await start({
    as: 'ann',
    link: 'https://ombrel.example/p/photo00002',
    backendOptions: { scenario: someCollections },
  });
  await step('saved', async () => {
    await phone.tap('save, 1');
    await phone.see('saved to general');
  });
  await step('choosing a collection', async () => {
    await phone.tap('saved to general');
    await phone.see('soup research');
  });
  await step('making one', async () => {
    await phone.tap('create a new collection');
    await phone.type('towers');
    await phone.tap('create');
    await phone.see('towers');
  });
  await step('sorted', () => phone.tap('towers'));
  await step('favorites', async () => {
    await phone.tap('back');
    await phone.tap('menu');
    await phone.tap('@ann');
    await phone.tap('Favorites');
    await phone.see('towers');
  });
  await step('a collection', async () => {
    await phone.tap('soup research');
    await phone.see('+street food');
  });
  await step('choosing posts', async () => {
    await phone.touch.tap(100, 300, { hold: 700 });
    await phone.see('delete selected (1)');
  });
  await step('posts gone', async () => {
    await phone.tap('delete selected (1)');
    await phone.tap('delete');
  });
  await step('collection gone', async () => {
    await phone.tap('more options');
    await phone.tap('delete collection');
    await phone.see(/this action cannot be undone/);
    // The title says the same as the button, which takes no tap for half a second.
    await wait(700);
    await phone.tap('delete collection');
    await phone.see('Favorites');
  });
});
