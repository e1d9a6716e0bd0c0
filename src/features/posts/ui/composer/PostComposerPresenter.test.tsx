// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import { overlays } from '../../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate, resetLocator } from '../../../../dependency_injection/locator';
import { PostComposerPresenter } from './PostComposerPresenter';

const { controls } = backend;
let composer: PostComposerPresenter;

beforeEach(async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  resetLocator();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  composer = new PostComposerPresenter('');
});

test('a picture that arrives after the composer was closed is discarded', () => {
  const revoke = vi.spyOn(URL, 'revokeObjectURL').mockReturnValue();
  const photo: PickedMedia = { name: 'a.jpg', type: 'image/jpeg', size: 1, source: '', uri: 'blob:a' };
  composer.close();
  composer.acceptMedia(photo);
  expect(composer.draft.state.value.media).toBeUndefined();
  expect(revoke).toHaveBeenCalledWith(photo.uri);
});

test('a link without metadata gets no preview', async () => {
  controls.planResponse('linkMetaData', { change: (data) => (data.linkMetaData = { data: {} }) });
  composer.draft.change({ link: 'slowsoup.example' });
  composer.start();
  await vi.waitFor(() => expect(controls.requests.of('linkMetaData')).toHaveLength(1));
  await vi.waitFor(() => expect(composer.viewModel.isLinkLoading).toBe(false));
  expect(composer.viewModel.preview).toBeUndefined();
});

test('pasting reports that the browser blocks the clipboard, not that there was no link in it', async () => {
  vi.stubGlobal('navigator', {
    clipboard: { readText: () => Promise.reject(new DOMException('', 'NotAllowedError')) },
  });
  await composer.pasteLink();
  expect([overlays.sheets.value.length, overlays.toasts.value.length]).toEqual([1, 0]);
});
