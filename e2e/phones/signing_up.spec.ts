import { writeFileSync } from 'node:fs';
import { expect } from '@playwright/test';
import { someInterests } from '../../backend/src/features/onboarding/sample/someInterests.ts';
import { createPictures } from '../choosePictures.ts';
import type { Storage } from '../../tools/phone/types.ts';
import { test } from './fixtures.ts';
import { afterFirstStart, agreeToTerms } from './signingIn.ts';

const number = '+12025550177';

test('a new user signs up, invites friends and connects Roblox', async ({ start }, info) => {
  const [picture] = createPictures(1);
  const photo = info.outputPath(picture!.name);
  writeFileSync(photo, picture!.buffer);
  const permissions: Storage['permissions'] = new Map([['contacts', 'refused']]);
  const storage = { ...afterFirstStart(), photos: [photo], permissions };
  const { backend, step } = await start({ storage, backendOptions: { scenario: someInterests } });
  await step('birthday', async (phone) => {
    await phone.tap(/^let.s get started/);
    await agreeToTerms(phone);
    await phone.tap('Sign up with phone number');
    const year = phone.boxOf(await phone.waitFor(String(new Date().getFullYear())));
    await phone.settle();
    await phone.touch.drag(year.x + 20, year.y + 10, year.x + 20, year.y + 810);
  });
  await step('gender', async (phone) => {
    await phone.tap('Next');
    await phone.waitFor('Mobile number');
    await phone.settle();
    await phone.type(number.replace('+1', ''));
    await phone.tap('Next');
    await phone.waitFor(/^You.ve got a text/);
    await phone.settle();
    await phone.type(backend.controls.smsCode(number)!);
    await phone.tap('female');
  });
  await step('interests', async (phone) => {
    await phone.tap('continue');
    for (const interest of [/street food/, /music/, /photography/]) await phone.tap(interest);
  });
  await step('name', async (phone) => {
    await phone.tap('continue');
    await phone.waitFor('Display Name');
    await phone.settle();
    await phone.type('Zed Newman');
  });
  await step('photo', async (phone) => {
    await phone.tap('Next');
    await phone.tap('Add a profile photo');
    await phone.tap('gallery');
  });
  await step('user name', async (phone) => {
    await phone.tap('Next');
    await phone.waitFor('Username');
    await phone.settle();
    await phone.type('zed');
    // Waits until the name has been checked.
    await expect.poll(() => phone.findView('loading')).toBeUndefined();
  });
  await step('friends', async (phone) => {
    await phone.tap('Next');
    await phone.tap('Add');
    await phone.waitFor('Added');
  });
  await step('contacts not allowed', async (phone) => {
    await phone.tap('Done');
    await phone.tap('invite 2 friends');
    await phone.tap('contact access');
  });
  await step('invitations', async (phone) => {
    phone.setAppState('background');
    permissions.clear();
    phone.setAppState('active');
    await phone.tap('Invite');
    await phone.tap('Invite');
    // One of the contacts has a photo in the address book, which is shown in the list and above it.
    const findContactPictures = () =>
      phone.allViews().filter(({ props }) => JSON.stringify(props.source)?.includes(photo));
    await expect.poll(() => findContactPictures().length).toBe(2);
  });
  await step('Roblox', async (phone) => {
    await phone.tap('Next');
    await phone.tap('connect');
    await phone.tap('Enter Roblox username here');
    await phone.type('ZedBuilds');
  });
  await step('main page', async (phone) => {
    await phone.tap('Continue');
    await phone.waitFor('Home');
  });
});

test('the moving background continues on the next page without a jump', async ({ start }) => {
  const { phone } = await start({ storage: afterFirstStart() });
  const positions = () =>
    phone
      .allViews()
      .filter(({ name }) => name === 'LottieAnimationView')
      .map(({ animatedProps }) => Number(animatedProps.progress));
  await phone.tap(/^let.s get started/);
  await expect.poll(() => positions().length).toBe(1);
  await phone.settle();
  await agreeToTerms(phone);
  await phone.tap('Sign up with phone number');
  await expect.poll(() => positions().length).toBe(2);
  await phone.settle();
  const [before, after] = positions();
  expect(after).toBeCloseTo(before!, 3);
});
