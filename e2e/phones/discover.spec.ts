import { someCircles } from '../../backend/src/features/circles/sample/someCircles.ts';
import { test } from './fixtures.ts';

test('a user finds a circle and joins it', async ({ start }) => {
  const { phone, step } = await start({ as: 'cleo', backendOptions: { scenario: someCircles } });
  await step('the tab', async () => {
    await phone.tap('Discover');
    await phone.see('trending circles 🔥');
    await phone.see('food');
  });
  await step('all circles', async () => {
    await phone.tap('view all');
    await phone.see('explore new circles 🤩');
  });
  await step('the search', async () => {
    phone.back();
    await phone.tap('search');
    await phone.type('st');
    await phone.see('circle results');
    await phone.tap('join');
    await phone.see('joined');
  });
});
