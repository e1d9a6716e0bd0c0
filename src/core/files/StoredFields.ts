import { locate } from '../../dependency_injection/locator';
import { asObject, parseJson } from '../json';
import { hasDefinedValue } from '../equality';
import { logError } from '../logging/logger';
import { DraftTexts } from '../session/DraftTexts';
import { DraftFiles } from './DraftFiles';
import type { PickedImage } from './PickedFile';

const files = ['picture', 'cover'] as const;

type WithPictures = { readonly [File in (typeof files)[number]]?: PickedImage };

/** Stores a form's unsent input, or data about the last request, under a `place`. It survives an app restart. */
export class StoredFields<Changes extends object> {
  readonly #place: string;
  readonly #texts = locate(DraftTexts);
  readonly #files = locate(DraftFiles);

  constructor(place: string) {
    this.#place = place;
  }

  /** Returns everything except the files, which `readFiles` loads. */
  read(): Changes {
    try {
      return asObject(parseJson(this.#texts.at(this.#place) || '{}')) as Changes;
    } catch (error) {
      logError(error, 'reading unsent form input');
      return {} as Changes;
    }
  }

  async readFiles(): Promise<WithPictures> {
    const found = await Promise.all(
      files.map(async (name) => [name, (await this.#files.at(this.#placeOf(name)))[0]] as const),
    );
    return Object.fromEntries(found.filter(([, file]) => file));
  }

  keep(all: Partial<Changes>, changed: WithPictures = {}) {
    const told = JSON.stringify({ ...all, picture: undefined, cover: undefined });
    this.#texts.keep(this.#place, hasDefinedValue(all) ? told : '');
    for (const name of files) {
      const file = changed[name];
      if (name in changed) this.#files.keep(this.#placeOf(name), file ? [file] : []);
    }
  }

  clear() {
    this.keep({}, { picture: undefined, cover: undefined });
  }

  #placeOf = (file: string) => `${file} of ${this.#place}`;
}
