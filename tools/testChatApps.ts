import { File } from 'node:buffer';
import { afterAll, afterEach, beforeAll, vi } from 'vitest';
import { WebSocket } from 'ws';
import { someChats } from '../backend/src/features/chat/sample/someChats.ts';
import { startBackend } from '../backend/src/server.ts';
import type { PickedImage } from '../src/core/files/PickedFile';
import type { ChatList } from '../src/features/chat/domain/chat_lists/ChatList';
import type { ChatMessageDraft } from '../src/features/chat/domain/chatMessage';

/** For tests of several people who talk: a real back end with the scenario `someChats`, and an app for each person. */
export const backend = await startBackend({ scenario: someChats });
process.env.EXPO_PUBLIC_BACKEND = backend.url;
// The back end reads uploads, and this test's sockets tell their events, with Node's classes.
vi.stubGlobal('File', File);
vi.stubGlobal('WebSocket', WebSocket);
beforeAll(() => void vi.spyOn(console, 'error').mockImplementation(() => {}));
afterAll(() => backend.close());
const { controls } = backend;

const keptFiles = vi.hoisted(() => new Map<string, readonly PickedImage[]>());
/** Node has no database for files as browsers have it. */
vi.mock('../src/core/files/KeptFiles', () => ({
  KeptFiles: class {
    keep = (place: string, files: readonly PickedImage[]) => void keptFiles.set(place, files);
    at = async (place: string) => keptFiles.get(place) ?? [];
  },
}));

const endings: (() => void)[] = [];
afterEach(() => {
  controls.restoreWebsockets();
  localStorage.clear();
  sessionStorage.clear();
  for (const end of endings.splice(0)) end();
  controls.requests.endPlans();
});

export const draft = (text: string, changes: Partial<ChatMessageDraft> = {}): ChatMessageDraft => ({
  text,
  attachments: [],
  repliedTo: undefined,
  ...changes,
});

/** The modules are loaded anew for each app, so their stores belong to one person. */
export async function appOf(username: string) {
  vi.resetModules();
  const { locate } = await import('../src/dependency_injection/locator');
  const { AuthTokenStore } = await import('../src/core/session/AuthTokenStore');
  const { refreshMyProfile } = await import('../src/features/profiles/domain/loadUser');
  const { OpenedChats } = await import('../src/features/chat/domain/open_chat/OpenedChats');
  const { loadChat } = await import('../src/features/chat/domain/loadChat');
  const { ChatStore } = await import('../src/features/chat/domain/ChatStore');
  const { UnreadChatsStore } = await import('../src/features/chat/domain/unread/UnreadChatsStore');
  const { followUnreadChats } = await import('../src/features/chat/domain/unread/followUnreadChats');
  const { ChatEventsConnection } = await import('../src/core/live/liveConnections');
  const { EngineConnection } = await import('../src/core/graphql/EngineConnection');
  endings.push(() => {
    locate(ChatEventsConnection).close();
    // What an answer still leads to would ask on when the file's tests are over and its browser is gone.
    vi.spyOn(locate(EngineConnection), 'ask').mockReturnValue(new Promise(() => {}));
  });
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn(username));
  await refreshMyProfile();
  return {
    locate,
    namesOf: ({ chats }: ChatList) => chats.value.list.items.map(({ id }) => locate(ChatStore).get(id)!.name),
    unread: () => locate(UnreadChatsStore).value.map(({ chatId }) => chatId),
    async followUnread() {
      const channel = controls.person(username).id;
      const stop = followUnreadChats();
      await vi.waitUntil(() => controls.followers(channel) > 0);
      return stop;
    },
    /** Opens the page of a chat, and waits until it is live unless live news can't begin. */
    async open(chatId: string, { canFollow = true } = {}) {
      const followers = controls.followers(chatId);
      await loadChat(chatId);
      const messages = locate(OpenedChats).messagesOf(chatId);
      const close = messages.open();
      // An open chat would go on asking for what it misses, in the middle of the next test.
      endings.push(close);
      await messages.firstLoad();
      if (canFollow) await vi.waitUntil(() => controls.followers(chatId) > followers);
      const rows = () => messages.state.value.rows;
      return {
        messages,
        close,
        rows,
        row: (text: string) => rows().findLast(({ message }) => message.content === text)!,
        /** As they stand on the screen; what isn't sent is in brackets. */
        texts: (count = 100) =>
          rows()
            .slice(-count)
            .map(({ message }) => (message.status === 'notSent' ? `(${message.content})` : message.content)),
        /** Scrolls to the first message. */
        async readAll() {
          while (messages.state.value.hasOlder) await messages.loadOlder();
        },
      };
    },
  };
}

/** Ann's and Ben's apps, both with their direct chat on the screen. */
export async function bothApps() {
  const [ann, ben] = [await appOf('ann'), await appOf('ben')];
  const { id } = controls.chat('ann', 'ben');
  return { ann: await ann.open(id), ben: await ben.open(id) };
}
