// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { addTownPeople } from '../../../../../backend/src/sample/people.ts';
import { delay } from '../../../../core/delay';
import { frontPageKey, replacePage } from '../../../../core/navigation/navigation';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { refreshMyProfile } from '../../../profiles/domain/loadUser';
import { OpenedChats } from '../../domain/open_chat/OpenedChats';
import { NewMessagePresenter } from './NewMessagePresenter';

const { controls, data } = backend;
addTownPeople(data, ['cleo']);

let picture: PromiseWithResolvers<readonly []>;
vi.mock('../../../../core/device/gallery', () => ({
  chooseOtherFiles: async () => () => picture.promise,
}));

vi.mock('../../../../core/navigation/navigation', { spy: true });

async function openPage() {
  vi.spyOn(console, 'error').mockReturnValue();
  picture = Promise.withResolvers();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
  const page = new NewMessagePresenter(() => {});
  await page.userSearch.loadNextPage();
  return page;
}

test.each([{ hold: true }, { loseResponse: true }])(
  'a group renamed during its create request is created once, with the latest name: %o',
  async (plannedResponse) => {
    const page = await openPage();
    page.draft.change({ people: page.userSearch.state.value.list.items });
    page.draft.message.change({ text: 'hello you two' });
    const chatCountBefore = data.chats.size;
    const request = controls.planResponse('createGroupChat', plannedResponse);
    const sending = page.send();
    await (plannedResponse.hold ? request.arrived : sending);
    page.nameGroup('Trip');
    page.close();
    request.release();
    await (plannedResponse.hold ? sending : page.send());
    await vi.waitFor(() => expect([...data.chats.values()].at(-1)!.name).toBe('Trip'));
    expect(data.chats.size).toBe(chatCountBefore + 1);
  },
);

test('text typed while the first message waits for a picture moves to the new chat', async () => {
  const page = await openPage();
  page.draft.change({ people: [controls.person('cleo')] });
  page.draft.message.change({ text: 'dinner' });
  void page.panel.picker.chooseOtherFiles();
  await delay(0);
  const sending = page.send();
  page.draft.message.change({ text: 'dinner at eight?' });
  picture.resolve([]);
  await sending;
  await vi.waitFor(() =>
    expect(controls.chat('ann', 'cleo').messages).toMatchObject([{ content: 'dinner' }]),
  );
  expect(locate(OpenedChats).messagesOf(controls.chat('ann', 'cleo').id).draft.value.text).toBe('at eight?');
});

test('a message that waits for a picture isn’t sent to users who were selected later', async () => {
  const page = await openPage();
  const [firstUser, secondUser] = page.userSearch.state.value.list.items;
  page.draft.change({ people: [firstUser!] });
  page.draft.message.change({ text: 'dear you' });
  void page.panel.picker.chooseOtherFiles();
  await delay(0);
  const sending = page.send();
  page.close();
  page.draft.change({ people: [secondUser!] });
  picture.resolve([]);
  await sending;
  const texts = [...data.chats.values()].flatMap(({ messages }) => messages.map(({ content }) => content));
  expect(texts).not.toContain('dear you');
});

test('a page opened while the first message waits for a picture isn’t replaced by the new chat', async () => {
  vi.mocked(replacePage).mockReset();
  vi.mocked(frontPageKey).mockReturnValue('new message');
  const page = await openPage();
  page.draft.change({ people: [controls.person('cleo')] });
  page.draft.message.change({ text: 'dessert' });
  void page.panel.picker.chooseOtherFiles();
  await delay(0);
  const sending = page.send();
  vi.mocked(frontPageKey).mockReturnValue('another chat');
  picture.resolve([]);
  await sending;
  expect(replacePage).not.toHaveBeenCalled();
});
