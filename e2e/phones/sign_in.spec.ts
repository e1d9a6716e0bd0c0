import { test } from './fixtures.ts';

test('first start and sign-in', async ({ start }) => {
  const { backend, step } = await start();
  const person = backend.controls.person('ann');
  await step('welcome', (phone) => phone.see('Next'));
  await step('landing page', async (phone) => {
    for (const button of ['Next', 'Next', /^Let.s Start/]) {
      await phone.tap(button);
      await phone.settle();
    }
  });
  await step('number', async (phone) => {
    const { x, y, height } = phone.boxOf(await phone.see(/^Agree to/));
    await phone.touch.tap(x - 22, y + height / 2);
    await phone.tap('Sign in with phone number');
    await phone.type(person.phone.replace('+1', ''));
  });
  await step('code', async (phone) => {
    await phone.tap('Next');
    await phone.see(/^You.ve got a text/);
  });
  await step('feed', async (phone) => {
    await phone.type(backend.controls.smsCode(person.phone)!);
    await phone.see('Home');
  });
});
