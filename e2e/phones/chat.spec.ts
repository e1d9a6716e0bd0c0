import { writeFileSync } from 'node:fs';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect } from '@playwright/test';
import { createPictures } from '../choosePictures.ts';
import { test } from './fixtures.ts';

test('a member sends a message and deletes it', async ({ start }) => {
  const { step } = await start({ as: 'ann' });
  await step('chats', async (phone) => {
    await phone.tap('Chat');
    await phone.tap('Dms');
  });
  await step('messages', async (phone) => {
    await phone.tap('@ben');
    await phone.waitFor('write a message');
  });
  await step('sent', async (phone) => {
    await phone.tap('write a message');
    await phone.type('good morning');
    await phone.tap('send');
    await phone.waitFor('good morning');
  });
  await step('live connection kept while the app is inactive', async (phone) => {
    const openSockets = phone.openSockets();
    phone.setAppState('inactive');
    phone.setAppState('active');
    await phone.settle();
    expect(phone.openSockets()).toEqual(openSockets);
  });
  await step('deleted', async (phone) => {
    await phone.tap('good morning', 700);
    await phone.tap('delete message');
  });
});

test('a member mentions everyone in a group chat', async ({ start }) => {
  const { phone, step } = await start({ as: 'ann', feature: 'mentionUserInChatEnabled' });
  await step('group', async () => {
    await phone.tap('Chat');
    await phone.tap('Dms');
    await phone.tap('kitchen table');
    const { x, width } = phone.boxOf(await phone.waitFor('kitchen table'));
    expect(Math.abs(x + width / 2 - phone.size.width / 2)).toBeLessThan(2);
  });
  await step('older messages', async () => {
    for (let i = 0; i < 12; i++) await phone.touch.drag(190, 250, 190, 700, { steps: 5 });
    await phone.settle();
    expect(
      phone.visibleTexts().length,
      'loading older messages must keep the scroll position',
    ).toBeGreaterThan(8);
  });
  await step('suggestions', async () => {
    await phone.tap('write a message');
    await phone.type('@b');
    const panel = phone.boxOf(await phone.waitFor('@everyone'));
    await phone.touch.drag(panel.x, panel.y, panel.x, panel.y - 60);
  });
  await step('mentioned', async () => {
    await phone.tap('@everyone');
    await phone.type('dinner?');
  });
});

test('a chat in the search results opens with one tap while the keyboard is open', async ({ start }) => {
  const { phone, step } = await start({ as: 'ann' });
  await step('search', async () => {
    await phone.tap('Chat');
    await phone.tap('Dms');
    await phone.tap('chat search');
    await phone.type('cleo');
  });
  await step('opened', async () => {
    await phone.tap('@cleo');
    await phone.waitFor('write a message');
  });
});

test('an unsent picture is restored when the app starts again', async ({ start }, info) => {
  const [picture] = createPictures(1);
  const path = info.outputPath(picture!.name);
  writeFileSync(path, picture!.buffer);
  const storage = { secrets: new Map<string, string>(), photos: [path] };
  const openChat = async () => {
    const { phone, step } = await start({ as: 'ann', storage });
    await phone.tap('Chat');
    await phone.tap('Dms');
    await phone.tap('@ben');
    return { phone, step };
  };
  const { step } = await openChat();
  await step('chosen', async (phone) => {
    await phone.tap('attach a picture');
    await phone.tap(/^photo/);
    await phone.waitFor('remove the picture');
  });
  const restartedApp = await openChat();
  await restartedApp.step('still there', async (phone) => {
    await phone.waitFor('remove the picture');
    await phone.tap('send');
  });
});

test('the blue bubble doesn’t show through a picture that is being sent', async ({ start }, info) => {
  const path = info.outputPath('black.jpg');
  writeFileSync(path, createCanvas(9, 9).toBuffer('image/jpeg'));
  const storage = { secrets: new Map<string, string>(), photos: [path] };
  const { phone, backend, takeScreenshot } = await start({ as: 'ann', storage });
  for (const name of ['Chat', 'Dms', '@ben', 'attach a picture', /^photo/]) await phone.tap(name);
  await phone.waitFor('remove the picture');
  const heldRequest = backend.controls.planResponse('sendChatMessage', { hold: true });
  await phone.tap('send');
  await heldRequest.arrived;
  const { x, y } = phone.boxOf(await phone.waitFor('photo'));
  const screenshot = await loadImage(await takeScreenshot('picture being sent'));
  const pixel = createCanvas(1, 1).getContext('2d');
  pixel.drawImage(screenshot, -2 * (x + 50), -2 * (y + 50));
  const [red, , blue] = pixel.getImageData(0, 0, 1, 1).data;
  expect(blue).toBe(red);
});
