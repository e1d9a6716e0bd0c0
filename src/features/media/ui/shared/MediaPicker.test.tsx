// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { MediaPicker, missingPermissions } from './MediaPicker';

const phone = vi.hoisted(() => ({ allowsAll: false }));
vi.mock('../../../../core/device/permissions', () => ({
  requestRuntimePermission: async () => ({ value: phone.allowsAll ? 'granted' : 'permanentlyDenied' }),
  openAppSettings: async () => void (phone.allowsAll = true),
}));

const choice = Promise.withResolvers<() => Promise<unknown>>();
vi.mock('../../../../core/device/gallery', () => ({ chooseOtherFiles: () => choice.promise }));

const photo = Promise.withResolvers<unknown>();
vi.mock('./takeMedia', () => ({ takeMedia: () => photo.promise }));

const nothing = () => {};
const owner = { sources: [], kinds: [], hasRoom: () => true, attach: nothing, detach: nothing };

test('after a visit to the settings, all refused permissions are checked again', async () => {
  const picker = new MediaPicker(owner);
  await picker.askAgain();
  expect(missingPermissions(picker.value)).toEqual(['gallery']);
  await picker.select('cameraVideo');
  expect(missingPermissions(picker.value)).toEqual(['camera', 'microphone']);
  await picker.openSettings();
  expect(missingPermissions(picker.value)).toEqual([]);
});

test('sending waits for a chosen photo that is still loading, but not for an open file dialog', async () => {
  const course: string[] = [];
  const picker = new MediaPicker({ ...owner, attach: () => void course.push('attached') });
  void picker.chooseOtherFiles();
  await picker.waitForAttachments(nothing);
  const drawing = Promise.withResolvers<unknown>();
  choice.resolve(() => drawing.promise);
  await new Promise((settle) => setTimeout(settle));
  const sending = picker.waitForAttachments(nothing).then(() => course.push('sent'));
  await new Promise((settle) => setTimeout(settle));
  drawing.resolve(['a photo']);
  await sending;
  expect(course).toEqual(['attached', 'sent']);
});

test('sending waits for a photo that was just taken and is still being prepared', async () => {
  const course: string[] = [];
  const picker = new MediaPicker({ ...owner, attach: () => void course.push('attached') });
  const taking = picker.select('cameraImage');
  await new Promise((settle) => setTimeout(settle));
  const sending = picker.waitForAttachments(nothing).then(() => course.push('sent'));
  await new Promise((settle) => setTimeout(settle));
  photo.resolve('a photo');
  await Promise.all([taking, sending]);
  expect(course).toEqual(['attached', 'sent']);
});
