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
const maxAge = 30 * 24 * 60 * 60 * 1000;

const keyPrefix = 'files of ';

/** In browsers, all tabs share one IndexedDB for the files. `DraftTexts` holds the key of each entry. */
export class DraftFiles implements Pick<OnPhones, keyof OnPhones> {
  readonly #texts = locate(DraftTexts);
  #isClosed = false;

  constructor() {
    void runTransaction('readwrite', (store) => {
      const cursorRequest = store.openCursor();
      cursorRequest.onsuccess = () => {
        const cursor = cursorRequest.result;
        if (!cursor) return;
        if ((cursor.value as StoredFileList).keptAt < Date.now() - maxAge) cursor.delete();
        cursor.continue();
      };
    });
  }

  save(draftKey: string, files: readonly PickedImage[]) {
    if (this.#isClosed) return;
    const storedFiles = files.map(({ name, type, size, source }): PickedFile => ({
      name,
      type,
      size,
      source,
    }));
    const existingKey = this.#texts.get(keyPrefix + draftKey);
    if (!existingKey && storedFiles.length === 0) return;
    const key = existingKey || Math.random().toString(36).slice(2);
    this.#texts.save(keyPrefix + draftKey, storedFiles.length > 0 ? key : '');
    void runTransaction('readwrite', (store) =>
      storedFiles.length > 0
        ? store.put({ files: storedFiles, keptAt: Date.now() } satisfies StoredFileList, key)
        : store.delete(key),
    );
  }

  async get(draftKey: string): Promise<readonly PickedImage[]> {
    const key = this.#texts.get(keyPrefix + draftKey);
    const entry = key
      ? ((await runTransaction('readonly', (store) => store.get(key))) as StoredFileList | undefined)
      : undefined;
    return (entry?.files ?? []).map((file) => ({ ...file, uri: URL.createObjectURL(file.source as Blob) }));
  }

  forget() {
    this.close();
    const keys = this.#texts.findInAllTabs(keyPrefix);
    void runTransaction('readwrite', (store) => keys.forEach((key) => store.delete(key)));
  }

  /** Called when the session ends. */
  close() {
    this.#isClosed = true;
  }
}

/** Runs one transaction on the stored files, after all earlier ones. Errors are logged, not thrown. */
async function runTransaction(
  mode: IDBTransactionMode,
  operation: (store: IDBObjectStore) => IDBRequest | void,
) {
  try {
    database ??= openDatabase();
    const transaction = (await database).transaction('files', mode);
    const request = operation(transaction.objectStore('files'));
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

const openDatabase = () =>
  new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('kept files');
    request.onupgradeneeded = () => request.result.createObjectStore('files');
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
