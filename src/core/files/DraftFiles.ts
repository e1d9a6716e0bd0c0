import { asObject, parseJson, readInt, readText, type JsonObject } from '../json';
import { cacheFolder } from '../device/cacheFolder';
import { fileExists } from '../device/fileExists';
import { locate } from '../../dependency_injection/locator';
import { logError } from '../logging/logger';
import { DraftTexts } from '../session/DraftTexts';
import type { PickedImage } from './PickedFile';

/**
 * Stores the files of unsent drafts, under the same `draftKey` as their text in `DraftTexts`. They survive an app
 * restart.
 */
export class DraftFiles {
  // On phones, chosen files are local files, so only their addresses need to be stored.
  readonly #texts = locate(DraftTexts);

  /** An empty list removes the stored files. */
  save(draftKey: string, files: readonly PickedImage[]) {
    this.#texts.save(
      filesKey(draftKey),
      files.length > 0 ? JSON.stringify(files).replaceAll(cacheFolder(), cacheFolderPlaceholder) : '',
    );
  }

  /** Empty if any of the files is missing or unreadable. */
  async get(draftKey: string): Promise<readonly PickedImage[]> {
    try {
      const stored = parseJson(
        this.#texts.get(filesKey(draftKey)).replaceAll(cacheFolderPlaceholder, cacheFolder()) || '[]',
      );
      const files = Array.isArray(stored) ? stored.map((file) => parseFile(asObject(file))) : [];
      return files.every(fileExists) ? files : [];
    } catch (error) {
      logError(error, 'reading draft files');
      return [];
    }
  }

  /** Deletes the files at sign-out; call it before `DraftTexts.forget`. Only needed in browsers. */
  forget() {}
}

/** Placeholder for the path of the cache folder, which can change with an app update. */
const cacheFolderPlaceholder = 'cache://';

const filesKey = (draftKey: string) => `files of ${draftKey}`;

const parseFile = (json: JsonObject): PickedImage => ({
  name: readText(json, 'name'),
  type: readText(json, 'type'),
  size: readInt(json, 'size'),
  source: readText(json, 'source'),
  uri: readText(json, 'uri'),
});
