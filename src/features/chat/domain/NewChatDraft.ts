import { newRequestId } from '../../../core/graphql/newRequestId';
import { asObject, parseJson } from '../../../core/json';
import { logError } from '../../../core/logging/logger';
import type { Id } from '../../../core/paging';
import { DraftTexts } from '../../../core/session/DraftTexts';
import { parsePerson, type Person } from '../../../core/session/person';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { locate } from '../../../dependency_injection/locator';
import { emptyDraft, type ChatMessageDraft } from './chatMessage';
import { ChatDraftStorage } from './open_chat/ChatDraftStorage';

interface NewChat {
  /** In order of selection. */
  readonly people: readonly Person[];
  /** For groups only. */
  readonly groupName: string;
}

const emptyChat: NewChat = { people: [], groupName: '' };

/** A chat that doesn't exist yet, and its first message. Kept across app restarts until the chat is created. */
export class NewChatDraft {
  readonly chat: ObservableStore<NewChat>;
  readonly message: ObservableStore<ChatMessageDraft>;
  /** True while the create request is in flight, also if the user leaves the page and returns. */
  readonly isCreating = new ObservableStore(false);
  readonly #texts = locate(DraftTexts);

  constructor() {
    this.chat = new ObservableStore({
      people: parsePeople(this.#texts.get(storageKey('people'))),
      groupName: this.#texts.get(storageKey('group name')),
    });
    this.message = new ChatDraftStorage('a new chat').openDraft();
  }

  change(changes: Partial<NewChat>) {
    this.chat.change(changes);
    const { people, groupName } = this.chat.value;
    this.#texts.save(storageKey('people'), people.length > 0 ? JSON.stringify(people) : '');
    this.#texts.save(storageKey('group name'), groupName);
    // With the old id, the back end would return the chat with the previous people.
    if (changes.people) this.#texts.save(storageKey('id'), '');
  }

  /** The same for every attempt with the same people, also after an app restart. */
  get requestId(): Id {
    const id = this.#texts.get(storageKey('id')) || newRequestId();
    this.#texts.save(storageKey('id'), id);
    return id;
  }

  /** To be called once the chat exists. */
  clear() {
    this.change(emptyChat);
    this.message.publish(emptyDraft);
  }
}

const storageKey = (what: string) => `${what} of a new chat`;

function parsePeople(text: string): readonly Person[] {
  try {
    const people = parseJson(text || '[]');
    return Array.isArray(people) ? people.map((person) => parsePerson(asObject(person))) : [];
  } catch (error) {
    logError(error, 'reading the people of a new chat');
    return [];
  }
}
