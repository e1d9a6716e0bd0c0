import { locate } from '../../dependency_injection/locator';
import { logError } from '../logging/logger';
import { KeptTexts } from '../session/KeptTexts';
import type { KeptFiles as OnPhones } from './KeptFiles';
import type { PickedFile, PickedImage } from './PickedFile';

interface Kept {
  readonly files: readonly PickedFile[];
  readonly keptAt: number;
}

/** Whoever never comes back would leave their files behind. */
const longest = 30 * 24 * 60 * 60 * 1000;

const placeOfFolder = 'folder of files';

/** Browsers keep files in a database that all tabs share. Each has a folder there, which its texts name. */
export class KeptFiles implements Pick<OnPhones, keyof OnPhones> {
  readonly #texts = locate(KeptTexts);
  #isClosed = false;

  constructor() {
    void access('readwrite', (files) => {
      const all = files.openCursor();
      all.onsuccess = () => {
        const cursor = all.result;
        if (!cursor) return;
        if ((cursor.value as Kept).keptAt < Date.now() - longest) cursor.delete();
        cursor.continue();
      };
    });
  }

  keep(place: string, files: readonly PickedImage[]) {
    if (this.#isClosed) return;
    const kept = files.map(({ name, type, size, source }): PickedFile => ({ name, type, size, source }));
    if (kept.length > 0 && !this.#folder)
      this.#texts.keep(placeOfFolder, Math.random().toString(36).slice(2));
    if (!this.#folder) return;
    const key = [this.#folder, place];
    void access('readwrite', (all) =>
      kept.length > 0 ? all.put({ files: kept, keptAt: Date.now() } satisfies Kept, key) : all.delete(key),
    );
  }

  async at(place: string): Promise<readonly PickedImage[]> {
    const kept = (await access('readonly', (all) => all.get([this.#folder, place]))) as Kept | undefined;
    return (kept?.files ?? []).map((file) => ({ ...file, uri: URL.createObjectURL(file.source as Blob) }));
  }

  forget() {
    this.close();
    for (const folder of this.#texts.inAllTabs(placeOfFolder))
      // An array comes after every text.
      void access('readwrite', (all) => all.delete(IDBKeyRange.bound([folder], [folder, []])));
  }

  /** Ends with the session. */
  close() {
    this.#isClosed = true;
  }

  get #folder() {
    return this.#texts.at(placeOfFolder);
  }
}

/** Does one thing with the stored files, after what was asked for before. Ends when it is done; what fails is logged. */
async function access(mode: IDBTransactionMode, act: (files: IDBObjectStore) => IDBRequest | void) {
  try {
    database ??= open();
    const transaction = (await database).transaction('files', mode);
    const request = act(transaction.objectStore('files'));
    await new Promise((resolve, reject) => {
      transaction.oncomplete = resolve;
      transaction.onabort = () => reject(transaction.error);
    });
    return request?.result as unknown;
  } catch (error) {
    // The browser may have closed it.
    database = undefined;
    logError(error, 'keeping files', { report: false });
    return undefined;
  }
}

let database: Promise<IDBDatabase> | undefined;

const open = () =>
  new Promise<IDBDatabase>((resolve, reject) => {
    const opening = indexedDB.open('kept files');
    opening.onupgradeneeded = () => opening.result.createObjectStore('files');
    opening.onsuccess = () => resolve(opening.result);
    opening.onerror = () => reject(opening.error);
  });
