import { newRequestId } from '../../../core/graphql/newRequestId';
import { asObject, parseJson } from '../../../core/json';
import { logError } from '../../../core/logging/logger';
import type { Id } from '../../../core/paging';
import { KeptTexts } from '../../../core/session/KeptTexts';
import { parsePerson, type Person } from '../../../core/session/person';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { locate } from '../../../dependency_injection/locator';
import { emptyDraft, type ChatMessageDraft } from './chatMessage';
import { KeptDrafts } from './open_chat/KeptDrafts';

interface NewChat {
  /** In the order in which they were chosen. */
  readonly people: readonly Person[];
  /** Only of a group. */
  readonly groupName: string;
}

const empty: NewChat = { people: [], groupName: '' };

/** A chat that isn't there yet, and its first message. It outlives the page and the app until the chat stands. */
export class NewChatDraft {
  readonly chat: ObservableStore<NewChat>;
  readonly message: ObservableStore<ChatMessageDraft>;
  /** The back end is making the chat. Whoever leaves its page and comes back finds it so. */
  readonly isCreating = new ObservableStore(false);
  readonly #texts = locate(KeptTexts);

  constructor() {
    this.chat = new ObservableStore({
      people: parsePeople(this.#texts.at(place('people'))),
      groupName: this.#texts.at(place('group name')),
    });
    this.message = new KeptDrafts('a new chat').openDraft();
  }

  change(changes: Partial<NewChat>) {
    this.chat.change(changes);
    const { people, groupName } = this.chat.value;
    this.#texts.keep(place('people'), people.length > 0 ? JSON.stringify(people) : '');
    this.#texts.keep(place('group name'), groupName);
    // The back end would take other people under the same id for those that it has.
    if (changes.people) this.#texts.keep(place('id'), '');
  }

  /** The same for every try with the same people, also after a new start. */
  get requestId(): Id {
    const id = this.#texts.at(place('id')) || newRequestId();
    this.#texts.keep(place('id'), id);
    return id;
  }

  /** The chat stands. */
  clear() {
    this.change(empty);
    this.message.publish(emptyDraft);
  }
}

const place = (what: string) => `${what} of a new chat`;

function parsePeople(text: string): readonly Person[] {
  try {
    const people = parseJson(text || '[]');
    return Array.isArray(people) ? people.map((person) => parsePerson(asObject(person))) : [];
  } catch (error) {
    logError(error, 'reading the people of a new chat');
    return [];
  }
}
