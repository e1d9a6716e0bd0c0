import { File } from 'node:buffer';
import { afterAll, afterEach, beforeAll, vi } from 'vitest';
import { WebSocket } from 'ws';
import { someChats } from '../backend/src/features/chat/sample/someChats.ts';
import { startBackend } from '../backend/src/server.ts';
import type { PickedImage } from '../src/core/files/PickedFile';
import type { ChatList } from '../src/features/chat/domain/chat_lists/ChatList';
import type { ChatMessageDraft } from '../src/features/chat/domain/chatMessage';

/** For tests in which several users chat: the local back end with the scenario `someChats`. `startApp` adds an app. */
export const backend = await startBackend({ scenario: someChats });
process.env.EXPO_PUBLIC_BACKEND = backend.url;
// Replaces jsdom's classes, because uploads to the back end and websocket events only work with Node's.
vi.stubGlobal('File', File);
vi.stubGlobal('WebSocket', WebSocket);
beforeAll(() => void vi.spyOn(console, 'error').mockImplementation(() => {}));
afterAll(() => backend.close());
const { controls } = backend;

const draftFiles = vi.hoisted(() => new Map<string, readonly PickedImage[]>());
/** Replaces IndexedDB, which doesn't exist in these tests. */
vi.mock('../src/core/files/DraftFiles', () => ({
  DraftFiles: class {
    save = (draftKey: string, files: readonly PickedImage[]) => void draftFiles.set(draftKey, files);
    get = async (draftKey: string) => draftFiles.get(draftKey) ?? [];
  },
}));

const cleanups: (() => void)[] = [];
afterEach(() => {
  controls.restoreWebsockets();
  localStorage.clear();
  sessionStorage.clear();
  for (const cleanUp of cleanups.splice(0)) cleanUp();
  controls.requests.cancelPlans();
});

export const createDraft = (text: string, changes: Partial<ChatMessageDraft> = {}): ChatMessageDraft => ({
  text,
  attachments: [],
  repliedTo: undefined,
  ...changes,
});

/** Starts an app for this user. Loads all modules again, so that each app has its own stores. */
export async function startApp(username: string) {
  vi.resetModules();
  const { locate } = await import('../src/dependency_injection/locator');
  const { AuthTokenStore } = await import('../src/core/session/AuthTokenStore');
  const { refreshMyProfile } = await import('../src/features/profiles/domain/loadUser');
  const { OpenedChats } = await import('../src/features/chat/domain/open_chat/OpenedChats');
  const { loadChat } = await import('../src/features/chat/domain/loadChat');
  const { ChatStore } = await import('../src/features/chat/domain/ChatStore');
  const { UnreadChatsStore } = await import('../src/features/chat/domain/unread/UnreadChatsStore');
  const { syncUnreadChats } = await import('../src/features/chat/domain/unread/syncUnreadChats');
  const { ChatEventsConnection } = await import('../src/core/live/liveConnections');
  const { EngineConnection } = await import('../src/core/graphql/EngineConnection');
  cleanups.push(() => {
    locate(ChatEventsConnection).close();
    // Responses can trigger further requests, even after the last test of the file, when jsdom is closed.
    vi.spyOn(locate(EngineConnection), 'send').mockReturnValue(new Promise(() => {}));
  });
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn(username));
  await refreshMyProfile();
  return {
    locate,
    chatNamesOf: ({ chats }: ChatList) =>
      chats.value.list.items.map(({ id }) => locate(ChatStore).get(id)!.name),
    unreadChatIds: () => locate(UnreadChatsStore).value.map(({ chatId }) => chatId),
    async startUnreadSync() {
      const channel = controls.person(username).id;
      const stop = syncUnreadChats();
      await vi.waitUntil(() => controls.countSubscribers(channel) > 0);
      return stop;
    },
    /** Opens a chat, and waits until it receives live events, unless `hasLiveEvents` is false. */
    async openChat(chatId: string, { hasLiveEvents = true } = {}) {
      const subscriberCount = controls.countSubscribers(chatId);
      await loadChat(chatId);
      const messages = locate(OpenedChats).messagesOf(chatId);
      const close = messages.open();
      // Otherwise the open chat would keep requesting missed messages during the next test.
      cleanups.push(close);
      await messages.waitForFirstLoad();
      if (hasLiveEvents) await vi.waitUntil(() => controls.countSubscribers(chatId) > subscriberCount);
      const rows = () => messages.state.value.rows;
      return {
        messages,
        close,
        rows,
        row: (text: string) => rows().findLast(({ message }) => message.content === text)!,
        /** The texts as shown on the screen. Unsent messages are in parentheses. */
        texts: (count = 100) =>
          rows()
            .slice(-count)
            .map(({ message }) => (message.status === 'notSent' ? `(${message.content})` : message.content)),
        /** Loads older messages until the first one. */
        async loadAllMessages() {
          while (messages.state.value.hasOlder) await messages.loadOlder();
        },
      };
    },
  };
}

/** Starts one app for Ann and one for Ben, and opens their direct chat in both. */
export async function openChatInBothApps() {
  const [ann, ben] = [await startApp('ann'), await startApp('ben')];
  const { id } = controls.chat('ann', 'ben');
  return { ann: await ann.openChat(id), ben: await ben.openChat(id) };
}
