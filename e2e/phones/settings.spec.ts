import { expect } from '@playwright/test';
import type { Storage } from '../../tools/phone/types.ts';
import { test } from './fixtures.ts';

test('a member changes their settings and deletes their account', async ({ start }) => {
  const permissions: Storage['permissions'] = new Map([['contacts', 'whenAsked']]);
  const { phone, step } = await start({ as: 'theo', storage: { secrets: new Map(), permissions } });
  /** Taps the switch at the end of a row. */
  const tapSwitch = async (name: string) => {
    const { y, height } = phone.boxOf(await phone.waitFor(name));
    await phone.touch.tap(340, y + height / 2);
  };
  await step('settings', async () => {
    await phone.tap('@theo');
    await phone.tap('settings');
    await phone.waitFor('blocked list');
  });
  await step('blocked people', async () => {
    await phone.tap('blocked list');
    await phone.tap('unblock');
    await phone.waitFor('block');
  });
  await step('notifications', async () => {
    phone.back();
    await phone.tap('notification settings');
    await tapSwitch('saves');
  });
  await step('guidelines', async () => {
    phone.back();
    await phone.tap('community guidelines');
    await phone.waitFor('Ombrel Community Guidelines');
  });
  await step('about', async () => {
    phone.back();
    await phone.tap('about Ombrel');
    await phone.waitFor('give feedback');
  });
  await step('invitations', async () => {
    phone.back();
    await phone.tap('invite friends');
    await phone.waitFor('Share this link to your profile');
  });
  await step('privacy', async () => {
    await phone.tap('close');
    await phone.settle();
    await phone.tap('privacy settings');
    await tapSwitch('only receive dms from people you follow');
  });
  await step('contacts', async () => {
    await tapSwitch('allow access to the list of my contacts');
    await phone.tap('okay, take me to settings');
  });
  await step('back from the phone settings', async () => {
    // iPhones only list permissions in the settings that the app has asked for, so it asks first.
    expect(permissions.has('contacts')).toBe(phone.platform === 'android');
    phone.setAppState('active');
    await phone.tap('privacy settings');
  });
  await step('typing "delete"', async () => {
    await phone.tap('delete account');
    await phone.tap('yes, delete');
    await phone.tap('delete');
    await phone.type('delete');
  });
  await step('account deleted', async () => {
    await phone.tap('delete account');
    await phone.waitFor("let's get started");
  });
});
