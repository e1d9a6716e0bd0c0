import type { Phone } from '../../tools/phone/phone.ts';
import { test } from './fixtures.ts';

/** From the landing page to the one that asks for the code. */
async function typeNumber(phone: Phone, number: string) {
  const { x, y, height } = phone.boxOf(await phone.see(/^Agree to/));
  await phone.touch.tap(x - 22, y + height / 2);
  await phone.tap('Sign in with phone number');
  await phone.type(number.replace('+1', ''));
  await phone.tap('Next');
}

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
  await step('code', async (phone) => {
    await typeNumber(phone, person.phone);
    await phone.see(/^You.ve got a text/);
  });
  await step('feed', async (phone) => {
    // Whoever put the keyboard away gets it back by a tap on the cells.
    phone.keyboard.blur();
    await phone.settle();
    await phone.tap('verification code');
    await phone.type(backend.controls.smsCode(person.phone)!);
    await phone.see('Home');
  });
});

const afterFirstStart = () => ({ secrets: new Map(), items: { welcomeScreenShown: 'true' } });

test('a number without an account is refused above the keyboard', async ({ start }) => {
  const { backend, phone } = await start({ storage: afterFirstStart() });
  const stranger = '+12025550999';
  await typeNumber(phone, stranger);
  await phone.see(/^You.ve got a text/);
  await phone.type(backend.controls.smsCode(stranger)!);
  await phone.tap(/^okay/i);
});

test('an app without a Firebase project says what it lacks', async ({ start }) => {
  const { phone } = await start({ hasFirebase: false, storage: afterFirstStart() });
  await typeNumber(phone, '2025550101');
  await phone.see('No FirebaseAuth available');
});
