import { asObject, parseJson, readText } from '../json';
import { logError } from '../logging/logger';
import { sharedStorage, tabStorage } from '../storage/deviceStorage';
import { textsInAllDrawers, textsInDrawer } from '../storage/drawers';
import { userStorage } from '../storage/otherTabs';
import { locate } from '../../dependency_injection/locator';
import { UserStore } from './UserStore';

/**
 * What the signed-in person has written and not sent, each text under its place. It is still there at the next start. In the
 * browser each tab has its own.
 */
export class KeptTexts {
  readonly #userId = locate(UserStore).value.user.id;
  // Whoever isn't signed in may leave without a word, and somebody else comes.
  readonly #storage = this.#userId ? sharedStorage : tabStorage;
  readonly #key = this.#userId ? textsInDrawer(this.#userId) : 'texts of ';
  #texts = this.#read(this.#key);
  #isClosed = false;

  at = (place: string): string => this.#texts.get(place) ?? '';

  /** An empty text frees its place. */
  keep(place: string, text: string) {
    if (this.#isClosed || text === this.at(place)) return;
    if (text) this.#texts.set(place, text);
    else this.#texts.delete(place);
    try {
      // Nothing more once they have signed out in another tab.
      const storage = this.#userId ? userStorage : tabStorage;
      if (this.#texts.size > 0) storage.setItem(this.#key, JSON.stringify(Object.fromEntries(this.#texts)));
      else storage.removeItem(this.#key);
    } catch (error) {
      logError(error, 'keeping what was written');
    }
  }

  /** What the person has there in every tab. */
  inAllTabs = (place: string): readonly string[] =>
    this.#allKeys()
      .map((key) => this.#read(key).get(place) ?? '')
      .filter(Boolean);

  /** The person signs out. What still fails to be sent after that isn't kept either. */
  forget() {
    this.close();
    this.#texts.clear();
    for (const key of this.#allKeys()) this.#storage.removeItem(key);
  }

  /** Ends with the session. */
  close() {
    this.#isClosed = true;
  }

  #allKeys = () => (this.#userId ? textsInAllDrawers(this.#userId) : [this.#key]);

  #read(key: string): Map<string, string> {
    try {
      const stored = asObject(parseJson(this.#storage.getItem(key) ?? '{}'));
      return new Map(Object.keys(stored).map((place) => [place, readText(stored, place)]));
    } catch (error) {
      logError(error, 'reading what was written');
      return new Map();
    }
  }
}
