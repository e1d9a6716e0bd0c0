import { DraftFiles } from '../../../core/files/DraftFiles';
import type { PickedImage } from '../../../core/files/PickedFile';
import type { Id } from '../../../core/paging';
import { DraftTexts } from '../../../core/session/DraftTexts';
import { locate } from '../../../dependency_injection/locator';

export interface DraftPicture extends PickedImage {
  /** Set once uploaded, so that a retry doesn't upload the picture again. */
  readonly fileId?: Id;
}

/** Stores the pictures of an unsent comment, so that they survive an app restart. */
export class DraftPictureStorage {
  // Located once, so that a failure after a sign-out isn't stored for the next user.
  readonly #files = locate(DraftFiles);
  readonly #texts = locate(DraftTexts);
  readonly #draftKey: string;
  #savedUris = '';

  constructor(draftKey: string) {
    this.#draftKey = draftKey;
  }

  save(pictures: readonly DraftPicture[]) {
    this.#texts.save(this.#uploadsKey, pictures.map(({ fileId }) => fileId ?? '').join(' '));
    const uris = pictures.map(({ uri }) => uri).join(' ');
    if (uris !== this.#savedUris) this.#files.save(this.#draftKey, pictures);
    this.#savedUris = uris;
  }

  async read(): Promise<DraftPicture[]> {
    const fileIds = this.#texts.get(this.#uploadsKey).split(' ');
    const pictures = await this.#files.get(this.#draftKey);
    this.#savedUris = pictures.map(({ uri }) => uri).join(' ');
    return pictures.map((picture, i) => ({ ...picture, fileId: fileIds[i] || undefined }));
  }

  get #uploadsKey() {
    return `uploads of ${this.#draftKey}`;
  }
}
