import { asObject, parseJson, readInt, readText, type JsonObject } from '../json';
import { cacheFolder } from '../device/cacheFolder';
import { isFileThere } from '../device/isFileThere';
import { locate } from '../../dependency_injection/locator';
import { logError } from '../logging/logger';
import { KeptTexts } from '../session/KeptTexts';
import type { PickedImage } from './PickedFile';

/**
 * The files that go with what the signed-in person has written and not sent, under the place of their text in
 * `KeptTexts`. They are still there at the next start.
 */
export class KeptFiles {
  // Phones hold each chosen file under an address, which is all there is to keep.
  readonly #texts = locate(KeptTexts);

  /** No files free their place. */
  keep(place: string, files: readonly PickedImage[]) {
    this.#texts.keep(
      filesOf(place),
      files.length > 0 ? JSON.stringify(files).replaceAll(cacheFolder(), movingFolder) : '',
    );
  }

  /** None where they can't be read any more. */
  async at(place: string): Promise<readonly PickedImage[]> {
    try {
      const kept = parseJson(this.#texts.at(filesOf(place)).replaceAll(movingFolder, cacheFolder()) || '[]');
      const files = Array.isArray(kept) ? kept.map((file) => parseFile(asObject(file))) : [];
      return files.every(isFileThere) ? files : [];
    } catch (error) {
      logError(error, 'reading kept files');
      return [];
    }
  }

  /** The person signs out. To be called before their texts are forgotten. */
  forget() {}
}

/** Stands for the folder of copies, which has another name after an update of the app. */
const movingFolder = 'cache://';

const filesOf = (place: string) => `files of ${place}`;

const parseFile = (json: JsonObject): PickedImage => ({
  name: readText(json, 'name'),
  type: readText(json, 'type'),
  size: readInt(json, 'size'),
  source: readText(json, 'source'),
  uri: readText(json, 'uri'),
});
