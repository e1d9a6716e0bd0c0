import { locate } from '../../dependency_injection/locator';
import { asObject, parseJson } from '../json';
import { hasDefinedValue } from '../equality';
import { logError } from '../logging/logger';
import { DraftTexts } from '../session/DraftTexts';
import { DraftFiles } from './DraftFiles';
import type { PickedImage } from './PickedFile';

const fileFields = ['picture', 'cover'] as const;

type WithPictures = { readonly [File in (typeof fileFields)[number]]?: PickedImage };

/** Stores a form's unsent input under a `storageKey`, or what is needed to retry a request. It survives an app restart. */
export class StoredFields<Changes extends object> {
  readonly #storageKey: string;
  readonly #texts = locate(DraftTexts);
  readonly #files = locate(DraftFiles);

  constructor(storageKey: string) {
    this.#storageKey = storageKey;
  }

  /** Returns everything except the files, which `readFiles` loads. */
  read(): Changes {
    try {
      return asObject(parseJson(this.#texts.get(this.#storageKey) || '{}')) as Changes;
    } catch (error) {
      logError(error, 'reading unsent form input');
      return {} as Changes;
    }
  }

  async readFiles(): Promise<WithPictures> {
    const entries = await Promise.all(
      fileFields.map(async (name) => [name, (await this.#files.get(this.#fileKeyOf(name)))[0]] as const),
    );
    return Object.fromEntries(entries.filter(([, file]) => file));
  }

  save(fields: Partial<Changes>, changedFiles: WithPictures = {}) {
    const text = JSON.stringify({ ...fields, picture: undefined, cover: undefined });
    this.#texts.save(this.#storageKey, hasDefinedValue(fields) ? text : '');
    for (const name of fileFields) {
      const file = changedFiles[name];
      if (name in changedFiles) this.#files.save(this.#fileKeyOf(name), file ? [file] : []);
    }
  }

  clear() {
    this.save({}, { picture: undefined, cover: undefined });
  }

  #fileKeyOf = (field: string) => `${field} of ${this.#storageKey}`;
}
