import { asObject, parseJson, readInt, readText, type JsonObject } from '../json';
import { cacheFolder } from '../device/cacheFolder';
import { isFileThere } from '../device/isFileThere';
import { locate } from '../../dependency_injection/locator';
import { logError } from '../logging/logger';
import { DraftTexts } from '../session/DraftTexts';
import type { PickedImage } from './PickedFile';

/**
 * Stores the files of unsent drafts, under the same `draftKey` as their text in `DraftTexts`. They survive an app
 * restart.
 */
export class DraftFiles {
  // Chosen files are local files on phones, so only their addresses need to be stored.
  readonly #texts = locate(DraftTexts);

  /** An empty list removes the stored files. */
  save(draftKey: string, files: readonly PickedImage[]) {
    this.#texts.save(
      filesOf(draftKey),
      files.length > 0 ? JSON.stringify(files).replaceAll(cacheFolder(), movingFolder) : '',
    );
  }

  /** Empty if any of the files is missing or unreadable. */
  async get(draftKey: string): Promise<readonly PickedImage[]> {
    try {
      const kept = parseJson(
        this.#texts.get(filesOf(draftKey)).replaceAll(movingFolder, cacheFolder()) || '[]',
      );
      const files = Array.isArray(kept) ? kept.map((file) => parseFile(asObject(file))) : [];
      return files.every(isFileThere) ? files : [];
    } catch (error) {
      logError(error, 'reading kept files');
      return [];
    }
  }

  /** Deletes the files at sign-out; call it before `DraftTexts.forget`. Only needed in browsers. */
  forget() {}
}

/** Placeholder for the path of the cache folder, which can change with an app update. */
const movingFolder = 'cache://';

const filesOf = (draftKey: string) => `files of ${draftKey}`;

const parseFile = (json: JsonObject): PickedImage => ({
  name: readText(json, 'name'),
  type: readText(json, 'type'),
  size: readInt(json, 'size'),
  source: readText(json, 'source'),
  uri: readText(json, 'uri'),
});
