import { logError } from '../logging/logger';
import { sharedStorage, tabStorage } from '../storage/deviceStorage';
import { allSlotKeys, ownSlotKeys } from '../storage/draftSlots';
import { userStorage } from '../storage/otherTabs';
import { readStoredTexts } from '../storage/readStoredTexts';
import { locate } from '../../dependency_injection/locator';
import { UserStore } from './UserStore';

/**
 * The signed-in user's drafts: texts that aren't sent yet, each stored under its own key, such as "my profile". They
 * survive an app restart. In browsers, each tab has its own drafts, and adopts those of closed tabs.
 */
export class DraftTexts {
  readonly #userId = locate(UserStore).value.user.id;
  // Before sign-in, browsers delete the drafts with the tab, because the next user may be someone else.
  readonly #storage = this.#userId ? sharedStorage : tabStorage;
  readonly #loadedSlots = new Map<string, Map<string, string>>();
  #isClosed = false;

  get = (draftKey: string): string => this.#textsIn(this.#slotKeyOf(draftKey)).get(draftKey) ?? '';

  /** An empty text deletes the draft. For a value that isn't a draft, use a key that contains "recent". */
  save(draftKey: string, text: string) {
    if (this.#isClosed || text === this.get(draftKey)) return;
    const key = this.#slotKeyOf(draftKey);
    const texts = this.#textsIn(key);
    if (text) texts.set(draftKey, text);
    else texts.delete(draftKey);
    try {
      // `userStorage` ignores changes after a sign-out in another tab.
      const storage = this.#userId ? userStorage : tabStorage;
      if (texts.size > 0) storage.setItem(key, JSON.stringify(Object.fromEntries(texts)));
      else storage.removeItem(key);
    } catch (error) {
      logError(error, 'storing a draft');
    }
  }

  /** Returns the user's drafts from all tabs whose key begins with `prefix`. */
  findInAllTabs = (prefix: string): readonly string[] =>
    this.#allKeys()
      .flatMap((key) => [...readStoredTexts(this.#storage, key)])
      .flatMap(([draftKey, text]) => (draftKey.startsWith(prefix) ? text : []));

  /** Deletes all drafts when the user signs out. Later calls of `save`, such as for a failed message, are ignored. */
  forget() {
    this.close();
    for (const key of this.#allKeys()) this.#storage.removeItem(key);
    this.#loadedSlots.clear();
  }

  /** Called when the session ends. */
  close() {
    this.#isClosed = true;
  }

  #allKeys = () => (this.#userId ? allSlotKeys(this.#userId) : ['texts of ']);

  /** Returns the storage key of the slot that contains this draft, or of this tab's own slot for a new draft. */
  #slotKeyOf(draftKey: string): string {
    const keys = this.#userId ? ownSlotKeys(this.#userId) : this.#allKeys();
    return keys.find((key) => this.#textsIn(key).has(draftKey)) ?? keys[0]!;
  }

  #textsIn(key: string): Map<string, string> {
    const texts = this.#loadedSlots.get(key) ?? readStoredTexts(this.#storage, key);
    this.#loadedSlots.set(key, texts);
    return texts;
  }
}
