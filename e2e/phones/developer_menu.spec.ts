import { test } from './fixtures.ts';

test('the developer menu adds a header, shows the log and opens the features index', async ({ start }) => {
  const { step } = await start({ as: 'ann', link: 'https://ombrel.example/developer' });
  await step('the menu', async (phone) => phone.waitFor('Debug screen'));
  await step('adding a header', async (phone) => {
    for (let i = 0; i < 3; i++) await phone.touch.drag(190, 700, 190, 100);
    await phone.tap('Add header');
    await phone.tap('key');
    await phone.type('x-branch');
    await phone.tap('value');
    await phone.type('soup');
  });
  await step('the warning about the header', async (phone) => {
    await phone.tap('save');
    await phone.waitFor('remove x-branch');
    for (let i = 0; i < 3; i++) await phone.touch.drag(190, 200, 190, 700);
    await phone.waitFor(/^You have custom headers set/);
  });
  await step('the log', async (phone) => {
    await phone.tap('Log Console');
    await phone.waitFor('refresh');
    phone.back();
  });
  await step('an entry of the features index', async (phone) => {
    await phone.tap('Features index page');
    await phone.tap('Circle election');
    await phone.waitFor('live results');
  });
});
