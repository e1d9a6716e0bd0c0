import { setTimeout as wait } from 'node:timers/promises';
import { someCollections } from '../../backend/src/features/collections/sample/someCollections.ts';
import { test } from './fixtures.ts';

test('a member saves a post to a new collection, then deletes posts and a collection', async ({ start }) => {
  const { phone, step } = await start({
    as: 'ann',
    link: 'https://ombrel.example/p/photo00002',
    backendOptions: { scenario: someCollections },
  });
  await step('saved', async () => {
    await phone.tap('save, 1');
    await phone.waitFor('saved to general');
  });
  await step('choosing a collection', async () => {
    await phone.tap('saved to general');
    await phone.waitFor('soup research');
  });
  await step('new collection', async () => {
    await phone.tap('create a new collection');
    await phone.type('towers');
    await phone.tap('create');
    await phone.waitFor('towers');
  });
  await step('post moved to it', () => phone.tap('towers'));
  await step('favorites', async () => {
    await phone.tap('back');
    await phone.tap('menu');
    await phone.tap('@ann');
    await phone.tap('Favorites');
    await phone.waitFor('towers');
  });
  await step('a collection', async () => {
    await phone.tap('soup research');
    await phone.waitFor('+street food');
  });
  await step('posts selected', async () => {
    await phone.touch.tap(100, 300, { holdTime: 700 });
    await phone.waitFor('delete selected (1)');
  });
  await step('posts deleted', async () => {
    await phone.tap('delete selected (1)');
    await phone.tap('delete');
  });
  await step('collection deleted', async () => {
    await phone.tap('more options');
    await phone.tap('delete collection');
    await phone.waitFor(/this action cannot be undone/);
    // The button is disabled for half a second. Before that, the tap would hit the title with the same text.
    await wait(700);
    await phone.tap('delete collection');
    await phone.waitFor('Favorites');
  });
});
