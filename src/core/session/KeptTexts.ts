import { logError } from '../logging/logger';
import { sharedStorage, tabStorage } from '../storage/deviceStorage';
import { textsInAllDrawers, textsInMyDrawers } from '../storage/drawers';
import { userStorage } from '../storage/otherTabs';
import { readStoredTexts } from '../storage/readStoredTexts';
import { locate } from '../../dependency_injection/locator';
import { UserStore } from './UserStore';

/**
 * What the signed-in person has written and not sent, each text under its place. It is still there at the next start. In the
 * browser each tab has its own, and looks after what others have left.
 */
export class KeptTexts {
  readonly #userId = locate(UserStore).value.user.id;
  // Whoever isn't signed in may leave without a word, and somebody else comes.
  readonly #storage = this.#userId ? sharedStorage : tabStorage;
  readonly #read = new Map<string, Map<string, string>>();
  #isClosed = false;

  at = (place: string): string => this.#textsIn(this.#keyOf(place)).get(place) ?? '';

  /** An empty text frees its place. What is only remembered, not begun, has "recent" in its name. */
  keep(place: string, text: string) {
    if (this.#isClosed || text === this.at(place)) return;
    const key = this.#keyOf(place);
    const texts = this.#textsIn(key);
    if (text) texts.set(place, text);
    else texts.delete(place);
    try {
      // Nothing more once they have signed out in another tab.
      const storage = this.#userId ? userStorage : tabStorage;
      if (texts.size > 0) storage.setItem(key, JSON.stringify(Object.fromEntries(texts)));
      else storage.removeItem(key);
    } catch (error) {
      logError(error, 'keeping what was written');
    }
  }

  /** What the person has in every tab, at all places that begin so. */
  inAllTabs = (start: string): readonly string[] =>
    this.#allKeys()
      .flatMap((key) => [...readStoredTexts(this.#storage, key)])
      .flatMap(([place, text]) => (place.startsWith(start) ? text : []));

  /** The person signs out. What still fails to be sent after that isn't kept either. */
  forget() {
    this.close();
    for (const key of this.#allKeys()) this.#storage.removeItem(key);
    this.#read.clear();
  }

  /** Ends with the session. */
  close() {
    this.#isClosed = true;
  }

  #allKeys = () => (this.#userId ? textsInAllDrawers(this.#userId) : ['texts of ']);

  /** Where a text lies, or is to lie. */
  #keyOf(place: string): string {
    const keys = this.#userId ? textsInMyDrawers(this.#userId) : this.#allKeys();
    return keys.find((key) => this.#textsIn(key).has(place)) ?? keys[0]!;
  }

  #textsIn(key: string): Map<string, string> {
    const texts = this.#read.get(key) ?? readStoredTexts(this.#storage, key);
    this.#read.set(key, texts);
    return texts;
  }
}
