// @vitest-environment jsdom
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { Seeded } from '../../../../backend/src/sample/Seeded.ts';
import { startBackend } from '../../../../backend/src/server.ts';
import { successOrNull } from '../../../core/result';
import type { ChatMessageDraft } from './chatMessage';

const backend = await startBackend({ scenario: 'chats' });
process.env.EXPO_PUBLIC_BACKEND = backend.url;
// The environment's own takes no events of this document.
vi.stubGlobal('WebSocket', WebSocket);
const { controls, data } = backend;
afterAll(() => backend.close());
beforeAll(() => void vi.spyOn(console, 'error').mockImplementation(() => {}));

const draft = (text: string, changes: Partial<ChatMessageDraft> = {}): ChatMessageDraft => ({
  text,
  attachments: [],
  repliedTo: undefined,
  ...changes,
});

/** The app of one person: its modules are loaded anew, so two people can talk in one test. */
async function appOf(username: string) {
  vi.resetModules();
  const { locate } = await import('../../../dependency_injection/locator');
  const { AuthTokenStore } = await import('../../../core/session/AuthTokenStore');
  const { refreshMyProfile } = await import('../../profiles/domain/loadUser');
  const { OpenedChats } = await import('./OpenedChats');
  const { loadChat } = await import('./loadChat');
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn(username));
  await refreshMyProfile();
  return {
    async open(chatId: string) {
      const chat = successOrNull(await loadChat(chatId));
      const followers = controls.followers(chatId);
      const messages = locate(OpenedChats).messagesOf(chat!);
      const close = messages.open();
      await vi.waitFor(() => expect(messages.state.value.status).toBe('loaded'));
      await vi.waitFor(() => expect(controls.followers(chatId)).toBe(followers + 1));
      return {
        messages,
        close,
        texts: () => messages.state.value.rows.map(({ message }) => message.content),
      };
    },
  };
}

const chatWith = (...usernames: string[]) => {
  const ids = usernames.map((username) => controls.person(username).id);
  return [...data.chats.values()].find(
    ({ participants, type }) =>
      type !== 'CIRCLE' && participants.size === ids.length && ids.every((id) => participants.has(id)),
  )!;
};

test('what one writes stands once on each side', async () => {
  const chat = chatWith('ann', 'ben');
  const ann = await (await appOf('ann')).open(chat.id);
  const ben = await (await appOf('ben')).open(chat.id);
  expect(await ann.messages.send(draft('hello'))).toEqual({ value: undefined });
  await vi.waitFor(() => expect(ben.texts().at(-1)).toBe('hello'));
  expect(ann.texts().filter((text) => text === 'hello')).toHaveLength(1);
});

test(
  '500 messages from both sides over a bad line: none lost, none twice, in one order',
  { timeout: 60_000 },
  async () => {
    const chat = chatWith('ann', 'ben');
    const before = chat.messages.length;
    const random = new Seeded(process.env.SEED ?? 'a bad line');
    const sides = [await (await appOf('ann')).open(chat.id), await (await appOf('ben')).open(chat.id)];
    const sent: Promise<unknown>[] = [];
    let refused = 0;
    for (let i = 0; i < 500; i++) {
      const fate = random.below(20);
      if (fate < 2) refused += 1;
      controls.next(
        'sendChatMessage',
        [
          { refuse: 'FailedPrecondition' as const },
          { status: 502 },
          { loseAnswer: true },
          { loseAnswer: true, delay: 20 },
          { delay: random.below(30) },
        ][fate] ?? {},
      );
      // People do write the same twice in a row.
      const text = random.chance(0.3) ? 'ok' : `message ${i}`;
      sent.push(sides[random.below(2)]!.messages.send(draft(text)));
      if (random.chance(0.02)) controls.cutWebsockets({ stayDown: random.chance(0.5) });
      if (random.chance(0.1)) controls.restoreWebsockets();
      if (random.chance(0.2)) await new Promise((resolve) => setTimeout(resolve, random.below(40)));
    }
    await Promise.all(sent);
    controls.restoreWebsockets();
    const told = chat.messages.map(({ id }) => id);
    expect(told).toHaveLength(before + 500 - refused);
    for (const { messages } of sides) {
      const rows = () => messages.state.value.rows;
      await vi.waitFor(
        () =>
          expect(
            rows()
              .filter(({ message }) => message.id)
              .at(-1)?.message.id,
          ).toBe(told.at(-1)),
        { timeout: 25_000 },
      );
      while (messages.state.value.hasOlder) await messages.loadOlder();
      await vi.waitFor(() => expect(rows().flatMap(({ message }) => message.id || [])).toEqual(told));
      expect(new Set(rows().map(({ key }) => key)).size).toBe(rows().length);
    }
    const unsent = sides.flatMap(({ messages }) =>
      messages.state.value.rows.filter(({ message }) => !message.id),
    );
    expect(unsent.map(({ message }) => message.status)).toEqual(Array(refused).fill('notSent'));
  },
);
