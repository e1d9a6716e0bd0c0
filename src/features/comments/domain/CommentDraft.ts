import { showLocalFileWhileLoading } from 'ombrel_ui_components/src/images/localFiles';
import type { OperationFailure } from '../../../core/failure';
import type { PickedImage } from '../../../core/files/PickedFile';
import { isOutcomeUnknown } from '../../../core/graphql/GraphQLFailure';
import type { Id } from '../../../core/paging';
import { success, type Result } from '../../../core/result';
import { DraftTexts } from '../../../core/session/DraftTexts';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { locate } from '../../../dependency_injection/locator';
import { uploadFile } from '../../media/domain/uploadFile';
import { loadPost } from '../../posts/domain/loadPost';
import { CommentSender } from './CommentSender';
import { DraftPictureStorage, type DraftPicture } from './DraftPictureStorage';
import { CommentStore } from './CommentStore';

export const maxPictures = 2;

interface DraftState {
  readonly text: string;
  readonly pictures: readonly DraftPicture[];
  /** The URL of a GIF instead of pictures, or "". */
  readonly gif: string;
  readonly isSending: boolean;
}

type SendFailure = OperationFailure<string, 'permissionDenied'>;

/** An unsent comment. It survives an app restart: its text is restored at once, its pictures a moment later. */
export class CommentDraft {
  readonly state: ObservableStore<DraftState>;
  readonly sender: CommentSender;
  readonly #postId: Id;
  readonly #parentId: Id;
  readonly #texts = locate(DraftTexts);
  readonly #draftKey: string;
  readonly #pictureStorage: DraftPictureStorage;
  readonly #pendingPictureRead: Promise<void>;

  constructor(postId: Id, parentId: Id) {
    this.#postId = postId;
    this.#parentId = parentId;
    this.sender = new CommentSender(postId, parentId);
    this.#draftKey = `comment on ${postId} ${parentId}`;
    const text = this.#texts.get(this.#draftKey);
    this.state = new ObservableStore<DraftState>({
      text,
      pictures: [],
      gif: this.#texts.get(gifKeyOf(this.#draftKey)),
      isSending: false,
    });
    this.#pictureStorage = new DraftPictureStorage(this.#draftKey);
    this.#pendingPictureRead = this.#readPictures();
  }

  write(text: string) {
    this.state.change({ text });
    this.#texts.save(this.#draftKey, text);
  }

  chooseGif(gif: string) {
    this.state.change({ gif });
    this.#texts.save(gifKeyOf(this.#draftKey), gif);
    if (gif) this.#setPictures([]);
  }

  /** Adds pictures up to the limit. Returns false if some were left out. */
  addPictures(newPictures: readonly PickedImage[]): boolean {
    if (newPictures.length > 0) this.chooseGif('');
    const all = [...this.state.value.pictures, ...newPictures];
    this.#setPictures(all.slice(0, maxPictures));
    return all.length <= maxPictures;
  }

  removePicture(uri: string) {
    this.#setPictures(this.state.value.pictures.filter((picture) => picture.uri !== uri));
  }

  /** Stops at the first failure. Keeps text and pictures until the comment is posted. */
  async send(): Promise<Result<SendFailure, void>> {
    this.state.change({ isSending: true });
    const result = await this.#send();
    this.state.change({ isSending: false });
    if ('value' in result) {
      this.write('');
      this.chooseGif('');
      this.#setPictures([]);
    }
    return result;
  }

  async #send(): Promise<Result<SendFailure, void>> {
    await this.#pendingPictureRead;
    for (const picture of this.state.value.pictures) {
      if (picture.fileId) continue;
      const upload = await uploadFile(picture, 'CommentAttachments');
      if ('failure' in upload) return upload;
      const pictures = this.state.value.pictures.map((other) =>
        other.uri === picture.uri ? { ...other, fileId: upload.value } : other,
      );
      this.#setPictures(pictures);
    }
    const { text, gif, pictures } = this.state.value;
    const fileIds = pictures.flatMap(({ fileId }) => fileId ?? []);
    const result = await this.sender.send(gif ? `${text} ${gif}` : text, fileIds);
    if ('failure' in result) {
      // The back end may have deleted long unused uploads: upload the pictures again next time.
      if (!isOutcomeUnknown(result.failure))
        this.#setPictures(this.state.value.pictures.map((picture) => ({ ...picture, fileId: undefined })));
      return result;
    }
    for (const { id, url } of locate(CommentStore).get(result.value)?.attachments ?? []) {
      const picture = pictures.find(({ fileId }) => fileId === id);
      if (picture) showLocalFileWhileLoading(url, picture.uri);
    }
    const newComment = { postId: this.#postId, id: result.value, parentId: this.#parentId };
    locate(CommentStore).publishNewComment(newComment);
    // Updates the post's number of comments in all views.
    void loadPost(this.#postId);
    return success(undefined);
  }

  async #readPictures() {
    const savedPictures = await this.#pictureStorage.read();
    if (savedPictures.length > 0)
      this.#setPictures([...savedPictures, ...this.state.value.pictures].slice(0, maxPictures));
  }

  #setPictures(pictures: readonly DraftPicture[]) {
    this.state.change({ pictures });
    this.#pictureStorage.save(pictures);
  }
}

const gifKeyOf = (draftKey: string) => `gif of ${draftKey}`;

/** The user's unsent comments, one for each post or comment to reply to. */
export class CommentDrafts {
  readonly #drafts = new Map<string, CommentDraft>();

  getDraft(postId: Id, parentId: Id): CommentDraft {
    const key = `${postId} ${parentId}`;
    const draft = this.#drafts.get(key) ?? new CommentDraft(postId, parentId);
    this.#drafts.set(key, draft);
    return draft;
  }
}
