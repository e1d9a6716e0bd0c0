// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { MediaPicker, whatIsMissing } from './MediaPicker';

const phone = vi.hoisted(() => ({ allowsAll: false }));
vi.mock('../../../../core/device/permissions', () => ({
  requestRuntimePermission: async () => ({ value: phone.allowsAll ? 'granted' : 'permanentlyDenied' }),
  openAppSettings: async () => void (phone.allowsAll = true),
}));

test('all that was allowed in the settings counts, not only what led there', async () => {
  const nothing = () => {};
  const owner = { sources: [], kinds: [], hasRoom: () => true, attach: nothing, detach: nothing };
  const picker = new MediaPicker(owner);
  await picker.askAgain();
  expect(whatIsMissing(picker.value)).toEqual(['gallery']);
  await picker.select('cameraVideo');
  expect(whatIsMissing(picker.value)).toEqual(['camera', 'microphone']);
  await picker.openSettings();
  expect(whatIsMissing(picker.value)).toEqual([]);
});
