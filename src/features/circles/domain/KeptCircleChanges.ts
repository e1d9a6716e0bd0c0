import { KeptFiles } from '../../../core/files/KeptFiles';
import { asObject, parseJson } from '../../../core/json';
import { logError } from '../../../core/logging/logger';
import { KeptTexts } from '../../../core/session/KeptTexts';
import { locate } from '../../../dependency_injection/locator';
import type { CircleChanges } from './circleChanges';

const files = ['picture', 'cover'] as const;

/** What somebody has told of a circle and not sent, under its place. It is still there at the next start. */
export class KeptCircleChanges {
  readonly #place: string;
  readonly #texts = locate(KeptTexts);
  readonly #files = locate(KeptFiles);

  constructor(place: string) {
    this.#place = place;
  }

  /** All but the files, which come a moment later. */
  read(): CircleChanges {
    try {
      return asObject(parseJson(this.#texts.at(this.#place) || '{}'));
    } catch (error) {
      logError(error, 'reading what was told of a circle');
      return {};
    }
  }

  async readFiles(): Promise<CircleChanges> {
    const found = await Promise.all(
      files.map(async (name) => [name, (await this.#files.at(this.#placeOf(name)))[0]] as const),
    );
    return Object.fromEntries(found.filter(([, file]) => file));
  }

  keep(all: CircleChanges, changed: CircleChanges = all) {
    this.#texts.keep(this.#place, JSON.stringify({ ...all, picture: undefined, cover: undefined }));
    for (const name of files) {
      const file = changed[name];
      if (name in changed) this.#files.keep(this.#placeOf(name), file ? [file] : []);
    }
  }

  clear() {
    this.keep({}, { picture: undefined, cover: undefined });
    this.#texts.keep(this.#place, '');
  }

  #placeOf = (file: string) => `${file} of ${this.#place}`;
}
