import { asObject, parseJson, readText } from '../json';
import { logError } from '../logging/logger';

/** Texts that are stored together, by their places. */
export function readStoredTexts(storage: Pick<Storage, 'getItem'>, key: string): Map<string, string> {
  try {
    const stored = asObject(parseJson(storage.getItem(key) ?? '{}'));
    return new Map(Object.keys(stored).map((place) => [place, readText(stored, place)]));
  } catch (error) {
    logError(error, 'reading what was written');
    return new Map();
  }
}
