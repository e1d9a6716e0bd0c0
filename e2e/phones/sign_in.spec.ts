import { expect } from '@playwright/test';
import type { Phone } from '../../tools/phone/phone.ts';
import { test } from './fixtures.ts';
import { afterFirstStart, agreeToTerms } from './signingIn.ts';

/** Submits a phone number. Call it on the landing page. */
async function submitPhoneNumber(phone: Phone, number: string) {
  await openNumberPage(phone);
  await phone.type(number.replace('+1', ''));
  await phone.tap('Next');
}

async function openNumberPage(phone: Phone) {
  await phone.tap('login');
  await agreeToTerms(phone);
  await phone.tap('Sign in with phone number');
  await phone.settle();
}

test('a member passes the welcome slides and signs in', async ({ start }) => {
  const { backend, step } = await start();
  const person = backend.controls.person('ann');
  await step('welcome', (phone) => phone.waitFor('Next'));
  await step('landing page', async (phone) => {
    for (const button of ['Next', 'Next', /^Let.s Start/]) {
      await phone.tap(button);
      await phone.settle();
    }
  });
  await step('code', async (phone) => {
    await submitPhoneNumber(phone, person.phone);
    await phone.waitFor(/^You.ve got a text/);
    await phone.settle();
    const { y, height } = phone.boxOf(await phone.waitFor('Next'));
    // The keyboard covers the home indicator, so the button needs no space for it.
    expect(phone.size.height - phone.keyboard.height - y - height).toBeLessThan(40);
  });
  await step('feed', async (phone) => {
    // A tap on the code field reopens a closed keyboard.
    phone.keyboard.blur();
    await phone.settle();
    await phone.tap('verification code');
    await phone.type(backend.controls.smsCode(person.phone)!);
    await phone.waitFor('Home');
  });
});

// Unlike the search for chats, this list and its search field are in a sheet.
test('a country in the search results can be chosen with one tap while the keyboard is open', async ({
  start,
}) => {
  const { step } = await start({ storage: afterFirstStart() });
  await step('search', async (phone) => {
    await openNumberPage(phone);
    await phone.tap(/^\+1/);
    await phone.tap('search countries');
    await phone.type('Geo');
  });
  await step('found', async (phone) => {
    await phone.tap('Georgia');
    await phone.waitFor(/^\+995/);
  });
});

/** Returns how far the focused field, with its border, extends beyond the visible part of its scroll view. */
function measureFieldOverflow(phone: Phone) {
  let field = phone.keyboard.focusedField!;
  while (!field.props.borderWidth) field = field.parent!;
  let scrollView = field;
  while (!scrollView.isScrollView) scrollView = scrollView.parent!;
  const [fieldBox, visibleBox] = [phone.boxOf(field), phone.boxOf(scrollView)];
  return {
    above: visibleBox.y - fieldBox.y,
    below: fieldBox.y + fieldBox.height - visibleBox.y - visibleBox.height,
  };
}

test('the focused field is fully visible above the keyboard of a small phone', async ({ start }) => {
  const size = { width: 320, height: 568 };
  const insets = { top: 20, right: 0, bottom: 0, left: 0 };
  const { phone, step } = await start({ size, insets, storage: afterFirstStart() });
  await step('number', async () => {
    await openNumberPage(phone);
    const overflow = measureFieldOverflow(phone);
    expect(Math.max(overflow.above, overflow.below)).toBeLessThanOrEqual(0);
  });
  await step('code', async () => {
    await phone.type('2025550101');
    await phone.tap('Next');
    await phone.waitFor(/^You.ve got a text/);
    await phone.settle();
    await phone.type('12');
  });
});

test('signing in without a Firebase project shows what is missing', async ({ start }) => {
  const { phone } = await start({ hasFirebase: false, storage: afterFirstStart() });
  await submitPhoneNumber(phone, '2025550101');
  await phone.waitFor('No FirebaseAuth available');
});
