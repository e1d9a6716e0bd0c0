// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { addCast } from '../../../../../backend/src/sample/people.ts';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { refreshMyProfile } from '../../../profiles/domain/loadUser';
import { NewMessagePresenter } from './NewMessagePresenter';

const { controls, data } = backend;
addCast(data, ['cleo']);

test.each([{ hold: true }, { loseAnswer: true }])(
  'a group is made once, with the name that was written last: %o',
  async (answer) => {
    vi.spyOn(console, 'error').mockReturnValue();
    await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
    await refreshMyProfile();
    const page = new NewMessagePresenter(() => {});
    await page.found.loadNextPage();
    page.draft.change({ people: page.found.state.value.list.items });
    page.draft.message.change({ text: 'hello you two' });
    const before = data.chats.size;
    const first = controls.next('createGroupChat', answer);
    const sending = page.send();
    await (answer.hold ? first.arrived : sending);
    page.nameGroup('Trip');
    page.close();
    first.release();
    await (answer.hold ? sending : page.send());
    await vi.waitFor(() => expect([...data.chats.values()].at(-1)!.name).toBe('Trip'));
    expect(data.chats.size).toBe(before + 1);
  },
);
