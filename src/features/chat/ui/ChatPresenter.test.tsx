// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { delay } from '../../../core/delay';
import { unreadableFile, type PickedMedia } from '../../../core/files/PickedFile';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { loadChat } from '../domain/loadChat';
import { ChatPresenter } from './ChatPresenter';

let picture: PromiseWithResolvers<readonly PickedMedia[]>;
vi.mock('../../../core/device/gallery', () => ({ chooseOtherFiles: async () => () => picture.promise }));

const { controls } = backend;
const { id, messages } = controls.chat('ann', 'ben');

beforeAll(async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await loadChat(id);
});

beforeEach(() => (picture = Promise.withResolvers()));

test.each([
  ['dinner at eight?', 'at eight?'],
  ['or after dinner?', 'or after dinner?'],
])(
  'a message that waits for a picture is sent as it was at the tap. Later text: %s',
  async (laterText, remainingText) => {
    const page = new ChatPresenter(id, undefined, () => {});
    const { draft } = page.messages;
    draft.change({ text: 'dinner' });
    void page.attachmentPanel.picker.chooseOtherFiles();
    await delay(0);
    const sending = page.send();
    draft.change({ text: laterText });
    picture.resolve([]);
    await sending;
    expect(draft.value.text).toBe(remainingText);
    await vi.waitFor(() => expect(messages.at(-1)!.content).toBe('dinner'));
  },
);

test('a send that waits for a picture is cancelled if the text is sent from a newly opened page', async () => {
  const [page, newPage] = [0, 1].map(() => new ChatPresenter(id, undefined, () => {}));
  const { draft } = page!.messages;
  draft.change({ text: 'hello' });
  void page!.attachmentPanel.picker.chooseOtherFiles();
  await delay(0);
  void page!.send();
  page!.close();
  await newPage!.send();
  draft.change({ text: 'and' });
  picture.resolve([]);
  await delay(300);
  expect(messages.at(-1)!.content).toBe('hello');
  expect(draft.value.text).toBe('and');
});

test('a text isn’t sent without its picture if the picture turns out to be unreadable', async () => {
  const page = new ChatPresenter(id, undefined, () => {});
  page.messages.draft.change({ text: 'look at this' });
  void page.attachmentPanel.picker.chooseOtherFiles();
  await delay(0);
  const sending = page.send();
  picture.resolve([unreadableFile('noodles.heic')]);
  await sending;
  expect(page.messages.draft.value.text).toBe('look at this');
  page.messages.draft.change({ text: '' });
});

test('a message that waits for a picture is sent even if a document is sent first', async () => {
  const page = new ChatPresenter(id, undefined, () => {});
  page.messages.draft.change({ text: 'cheers' });
  void page.attachmentPanel.picker.chooseOtherFiles();
  await delay(0);
  const sending = page.send();
  const source = new Blob(['%PDF-1.4']);
  const wine = { name: 'wine.pdf', type: 'application/pdf', size: source.size, source, uri: 'wine' };
  page.attachmentPanel.picker.owner.sendDocuments!([wine]);
  picture.resolve([]);
  await sending;
  await vi.waitFor(() => expect(messages.map(({ content }) => content)).toContain('cheers'));
});

test('documents chosen together appear in the chat at once, even if the first upload is slow', async () => {
  const page = new ChatPresenter(id, undefined, () => {});
  const filenames = ['menu.pdf', 'bill.pdf'];
  const upload = controls.planResponse('uploadAttachment', { hold: true });
  const source = new Blob(['%PDF-1.4']);
  page.attachmentPanel.picker.owner.sendDocuments!(
    filenames.map((name) => ({ name, type: 'application/pdf', size: source.size, source, uri: name })),
  );
  await upload.arrived;
  const files = page.messages.state.value.rows.flatMap(({ message }) => message.attachments);
  expect(files.map(({ filename }) => filename).filter((name) => filenames.includes(name))).toEqual(filenames);
});
