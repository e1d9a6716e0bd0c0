import { locate } from '../../dependency_injection/locator';
import { logError } from '../logging/logger';
import { DraftTexts } from '../session/DraftTexts';
import type { DraftFiles as OnPhones } from './DraftFiles';
import type { PickedFile, PickedImage } from './PickedFile';

interface StoredFileList {
  readonly files: readonly PickedFile[];
  readonly keptAt: number;
}

/** In milliseconds. Older files are deleted, in case their owner never returns. */
const longest = 30 * 24 * 60 * 60 * 1000;

const start = 'files of ';

/** In browsers, all tabs share one IndexedDB for the files. `DraftTexts` holds the key of each entry. */
export class DraftFiles implements Pick<OnPhones, keyof OnPhones> {
  readonly #texts = locate(DraftTexts);
  #isClosed = false;

  constructor() {
    void access('readwrite', (files) => {
      const all = files.openCursor();
      all.onsuccess = () => {
        const cursor = all.result;
        if (!cursor) return;
        if ((cursor.value as StoredFileList).keptAt < Date.now() - longest) cursor.delete();
        cursor.continue();
      };
    });
  }

  save(draftKey: string, files: readonly PickedImage[]) {
    if (this.#isClosed) return;
    const kept = files.map(({ name, type, size, source }): PickedFile => ({ name, type, size, source }));
    const known = this.#texts.get(start + draftKey);
    if (!known && kept.length === 0) return;
    const key = known || Math.random().toString(36).slice(2);
    this.#texts.save(start + draftKey, kept.length > 0 ? key : '');
    void access('readwrite', (all) =>
      kept.length > 0
        ? all.put({ files: kept, keptAt: Date.now() } satisfies StoredFileList, key)
        : all.delete(key),
    );
  }

  async get(draftKey: string): Promise<readonly PickedImage[]> {
    const key = this.#texts.get(start + draftKey);
    const kept = key
      ? ((await access('readonly', (all) => all.get(key))) as StoredFileList | undefined)
      : undefined;
    return (kept?.files ?? []).map((file) => ({ ...file, uri: URL.createObjectURL(file.source as Blob) }));
  }

  forget() {
    this.close();
    const keys = this.#texts.inAllTabs(start);
    void access('readwrite', (all) => keys.forEach((key) => all.delete(key)));
  }

  /** Called when the session ends. */
  close() {
    this.#isClosed = true;
  }
}

/** Runs one transaction on the stored files, after all earlier ones. Errors are logged, not thrown. */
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
    // The browser may have closed the database: open it again next time.
    database = undefined;
    logError(error, 'accessing the stored files', { report: false });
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
