// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { MediaPickerStore, missingPermissions } from './MediaPickerStore';

const phone = vi.hoisted(() => ({ allowsAll: false }));
vi.mock('../../../../core/device/permissions', () => ({
  requestRuntimePermission: async () => ({ value: phone.allowsAll ? 'granted' : 'permanentlyDenied' }),
  openAppSettings: async () => void (phone.allowsAll = true),
}));

const fileDialog = Promise.withResolvers<() => Promise<unknown>>();
vi.mock('../../../../core/device/gallery', () => ({ chooseOtherFiles: () => fileDialog.promise }));

const takenPhoto = Promise.withResolvers<unknown>();
vi.mock('./takeMedia', () => ({ takeMedia: () => takenPhoto.promise }));

const doNothing = () => {};
const owner = { sources: [], kinds: [], canAttachMore: () => true, attach: doNothing, detach: doNothing };

test('after a visit to the settings, all refused permissions are checked again', async () => {
  const picker = new MediaPickerStore(owner);
  await picker.requestPermissions();
  expect(missingPermissions(picker.value)).toEqual(['gallery']);
  await picker.select('cameraVideo');
  expect(missingPermissions(picker.value)).toEqual(['camera', 'microphone']);
  await picker.openSettings();
  expect(missingPermissions(picker.value)).toEqual([]);
});

test('sending waits for a chosen photo that is still loading, but not for an open file dialog', async () => {
  const events: string[] = [];
  const picker = new MediaPickerStore({ ...owner, attach: () => void events.push('attached') });
  void picker.chooseOtherFiles();
  await picker.waitForAttachments(doNothing);
  const photoLoad = Promise.withResolvers<unknown>();
  fileDialog.resolve(() => photoLoad.promise);
  await new Promise((resolve) => setTimeout(resolve));
  const sending = picker.waitForAttachments(doNothing).then(() => events.push('sent'));
  await new Promise((resolve) => setTimeout(resolve));
  photoLoad.resolve(['a photo']);
  await sending;
  expect(events).toEqual(['attached', 'sent']);
});

test('sending waits for a photo that was just taken and is still being prepared', async () => {
  const events: string[] = [];
  const picker = new MediaPickerStore({ ...owner, attach: () => void events.push('attached') });
  const taking = picker.select('cameraImage');
  await new Promise((resolve) => setTimeout(resolve));
  const sending = picker.waitForAttachments(doNothing).then(() => events.push('sent'));
  await new Promise((resolve) => setTimeout(resolve));
  takenPhoto.resolve('a photo');
  await Promise.all([taking, sending]);
  expect(events).toEqual(['attached', 'sent']);
});
