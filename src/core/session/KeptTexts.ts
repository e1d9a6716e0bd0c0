import { asObject, parseJson, readText } from '../json';
import { logError } from '../logging/logger';
import { personalStorage } from '../storage/deviceStorage';
import { locate } from '../../dependency_injection/locator';
import { UserStore } from './UserStore';

/** What the signed-in person has written and not sent, each text under its place. It is still there at the next start. */
export class KeptTexts {
  readonly #key = `texts of ${locate(UserStore).value.user.id}`;
  #texts = readStored(this.#key);
  #isForgotten = false;

  at = (place: string): string => this.#texts.get(place) ?? '';

  /** An empty text frees its place. */
  keep(place: string, text: string) {
    if (this.#isForgotten || text === this.at(place)) return;
    if (text) this.#texts.set(place, text);
    else this.#texts.delete(place);
    try {
      personalStorage.setItem(this.#key, JSON.stringify(Object.fromEntries(this.#texts)));
    } catch (error) {
      logError(error, 'keeping what was written');
    }
  }

  /** The person signs out. What still fails to be sent after that isn't kept either. */
  forget() {
    this.#isForgotten = true;
    this.#texts.clear();
    personalStorage.removeItem(this.#key);
  }
}

function readStored(key: string): Map<string, string> {
  try {
    const stored = asObject(parseJson(personalStorage.getItem(key) ?? '{}'));
    return new Map(Object.keys(stored).map((place) => [place, readText(stored, place)]));
  } catch (error) {
    logError(error, 'reading what was written');
    return new Map();
  }
}
