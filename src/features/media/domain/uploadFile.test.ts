// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { forgetSession, locate } from '../../../dependency_injection/locator';
import { uploadFile } from './uploadFile';

// As on phones, where a chosen file can be deleted.
vi.mock('../../../core/device/fileExists', () => ({
  fileExists: ({ source }: { source: unknown }) => source !== 'file:///gone.jpg',
}));

const { controls, data } = backend;

test.each([
  ['completes', false],
  ['is aborted and never resolves if the session ends', true],
])('an upload %s', async (_, signsOut) => {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  controls.uploadBytesPerSecond = 200_000;
  const uploadCountBefore = data.attachments.size;
  const onUploaded = vi.fn();
  const send = vi.spyOn(XMLHttpRequest.prototype, 'send');
  const source = new Blob([
    Uint8Array.from([0x89, 0x50, 0x4e, 0x47, 13, 10, 26, 10]),
    new Uint8Array(60_000),
  ]);
  void uploadFile({ name: 'a.png', type: 'image/png', source }, 'CommentAttachments').then(onUploaded);
  await vi.waitFor(() => expect(send).toHaveBeenLastCalledWith(source));
  const request = send.mock.contexts.at(-1) as XMLHttpRequest;
  const requestEnd = new Promise((resolve) => request.addEventListener('loadend', resolve));
  if (signsOut) forgetSession();
  await requestEnd;
  await new Promise((resolve) => setTimeout(resolve));
  expect([onUploaded.mock.calls.length, data.attachments.size - uploadCountBefore]).toEqual(
    signsOut ? [0, 0] : [1, 1],
  );
});

test('sends no request for a file that was deleted from the phone', async () => {
  const deletedFile = { name: 'gone.jpg', type: 'image/jpeg', source: 'file:///gone.jpg' };
  const send = vi.spyOn(XMLHttpRequest.prototype, 'send').mockClear();
  expect(await uploadFile(deletedFile, 'CommentAttachments')).toHaveProperty('failure');
  expect(send).not.toHaveBeenCalled();
});
