import { asObject, parseJson, readText } from '../json';
import { logError } from '../logging/logger';

/** Reads the drafts under a storage key, by draft key. */
export function readStoredTexts(storage: Pick<Storage, 'getItem'>, key: string): Map<string, string> {
  try {
    const stored = asObject(parseJson(storage.getItem(key) ?? '{}'));
    return new Map(Object.keys(stored).map((draftKey) => [draftKey, readText(stored, draftKey)]));
  } catch (error) {
    logError(error, 'reading stored drafts');
    return new Map();
  }
}
