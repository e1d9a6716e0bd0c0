// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { passed } from '../../../core/passed';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { loadChat } from '../domain/loadChat';
import { ChatPresenter } from './ChatPresenter';

const picture = Promise.withResolvers<readonly []>();
vi.mock('../../../core/device/gallery', () => ({ chooseBesideGallery: async () => () => picture.promise }));

test('a picture that comes once its words were sent from a new page takes no half message along', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { controls } = backend;
  const { id, messages } = controls.chat('ann', 'ben');
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await loadChat(id);
  const [page, newPage] = [0, 1].map(() => new ChatPresenter(id, undefined, () => {}));
  const { draft } = page!.messages;
  draft.change({ text: 'hello' });
  void page!.panel.picker.chooseBeside();
  await passed(0);
  void page!.send();
  page!.close();
  await newPage!.send();
  draft.change({ text: 'and' });
  picture.resolve([]);
  await passed(300);
  expect(messages.at(-1)!.content).toBe('hello');
  expect(draft.value.text).toBe('and');
});
