import { someCircles } from '../../backend/src/features/circles/sample/someCircles.ts';
import { test } from './fixtures.ts';

test('a user finds a circle and joins it', async ({ start }) => {
  const { phone, step } = await start({ as: 'cleo', backendOptions: { scenario: someCircles } });
  await step('the tab', async () => {
    await phone.tap('Discover');
    await phone.waitFor('trending circles 🔥');
    await phone.waitFor('food');
  });
  await step('all circles', async () => {
    await phone.tap('view all');
    await phone.waitFor('explore new circles 🤩');
  });
  await step('the search', async () => {
    phone.back();
    await phone.tap('search');
    await phone.type('st');
    await phone.waitFor('circle results');
    await phone.tap('join');
    await phone.waitFor('joined');
  });
});
