// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { forgetSession, locate } from '../../../dependency_injection/locator';
import { uploadFile } from './uploadFile';

const { controls, data } = backend;

test.each([
  ['arrives', false],
  ['ends with the session, and whoever waits for it does nothing more', true],
])('a file on its way %s', async (_, signsOut) => {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const before = data.attachments.size;
  controls.uploadBytesPerSecond = 100_000;
  const sent = vi.fn();
  const source = new Blob([new Uint8Array(100_000)]);
  const send = vi.spyOn(XMLHttpRequest.prototype, 'send');
  void uploadFile({ name: 'a.png', type: 'image/png', source }, 'CommentAttachments').then(sent);
  await vi.waitFor(() => expect(send).toHaveBeenCalledWith(source));
  send.mockRestore();
  if (signsOut) forgetSession();
  await new Promise((resolve) => setTimeout(resolve, 1500));
  expect([sent.mock.calls.length, data.attachments.size - before]).toEqual(signsOut ? [0, 0] : [1, 1]);
});
