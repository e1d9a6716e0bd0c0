import { isEqual } from '../../../../core/equality';
import { DraftFiles } from '../../../../core/files/DraftFiles';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import { newRequestId } from '../../../../core/graphql/newRequestId';
import type { Id } from '../../../../core/paging';
import { DraftTexts } from '../../../../core/session/DraftTexts';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { locate } from '../../../../dependency_injection/locator';
import type { ComposedPostContent } from '../composedPost';
import type { PostType } from '../post';
import { kindOfMedia } from './composerKinds';

/** What the user has entered for each type of post. */
interface PostDraftState {
  readonly text: string;
  readonly link: string;
  readonly question: string;
  readonly left?: PickedMedia;
  readonly right?: PickedMedia;
  readonly media?: PickedMedia;
  /** The caption of `media`. */
  readonly caption: string;
}

const textFields = ['text', 'link', 'question', 'caption'] as const;
const fileFields = ['left', 'right', 'media'] as const;
const emptyState: PostDraftState = { text: '', link: '', question: '', caption: '' };

const noMedia = { media: undefined, caption: '' };
/** For each post type, the changes that empty its fields after publishing. */
const clearedFields: Record<PostType, Partial<PostDraftState>> = {
  TEXT: { text: '' },
  LINK: { link: '' },
  POLL: { question: '', left: undefined, right: undefined },
  IMAGE: noMedia,
  VIDEO: noMedia,
};
const draftPostTypes = Object.keys(clearedFields) as PostType[];

/**
 * The draft of a new post. It is saved on the device and survives an app restart, until the post is published or
 * discarded. The texts are available at once, the files when `untilFilesLoaded` resolves.
 */
export class PostDraft {
  readonly state: ObservableStore<PostDraftState>;
  readonly untilFilesLoaded: Promise<void>;
  readonly #texts = locate(DraftTexts);
  readonly #files = locate(DraftFiles);

  constructor() {
    const savedTexts = Object.fromEntries(
      textFields.map((name) => [name, this.#texts.get(storageKeyOf(name))]),
    );
    this.state = new ObservableStore({ ...emptyState, ...savedTexts });
    this.untilFilesLoaded = this.#loadFiles();
  }

  change(changes: Partial<PostDraftState>) {
    const next = { ...this.state.value, ...changes };
    if (isEqual(next, this.state.value)) return;
    this.state.publish(next);
    for (const name of textFields) this.#texts.save(storageKeyOf(name), this.state.value[name]);
    for (const name of fileFields) {
      if (!(name in changes)) continue;
      const file = changes[name];
      this.#files.save(storageKeyOf(name), file ? [file] : []);
    }
    // Changed content needs a new request id. Otherwise, the back end would take it for the post that it already has.
    for (const kind of draftPostTypes)
      if (Object.keys(clearedFields[kind]).some((name) => name in changes))
        this.#texts.save(requestIdKeyOf(kind), '');
  }

  get isEmpty() {
    return isEmptyDraft(this.state.value);
  }

  /** The post type that the user edited last, with which the composer opens. */
  get kind() {
    return this.#texts.get(storageKeyOf('kind')) as PostType | '';
  }

  set kind(kind: PostType | '') {
    this.#texts.save(storageKeyOf('kind'), kind);
  }

  /** Returns the same id until the draft of this type changes, even after an app restart. */
  requestIdFor(type: PostType, circleId: Id): Id {
    const id = this.#texts.get(requestIdKeyOf(type)) || newRequestId();
    this.#texts.save(requestIdKeyOf(type), id);
    return `${id}.${circleId}`;
  }

  /** Returns the drafted post of this type, or undefined while something is missing. */
  compose(type: PostType): ComposedPostContent | undefined {
    const { text, link, question, left, right, media, caption } = this.state.value;
    switch (type) {
      case 'TEXT':
        return text.trim() ? { type, text, color: 'blue' } : undefined;
      case 'LINK':
        return link ? { type, url: link } : undefined;
      case 'POLL':
        return left && right && { type, question, answers: [left, right] };
      default:
        return media && { type: kindOfMedia(media), file: media, text: caption };
    }
  }

  /** Clears the draft of a published post, unless it was changed in the meantime. Keeps the other types. */
  clearPosted(posted: ComposedPostContent) {
    if (!isEqual(this.compose(posted.type), posted)) return;
    this.change(clearedFields[posted.type]);
    const { state } = this;
    const hasContent = (kind: PostType) =>
      Object.keys(clearedFields[kind]).some((name) => state.value[name as keyof PostDraftState]);
    this.kind = draftPostTypes.find(hasContent) ?? '';
  }

  /** Discards the drafts of all types. */
  clear() {
    this.change({ ...emptyState, left: undefined, right: undefined, media: undefined });
    this.kind = '';
  }

  async #loadFiles() {
    const savedFiles: Partial<Record<(typeof fileFields)[number], PickedMedia>> = {};
    for (const name of fileFields) [savedFiles[name]] = await this.#files.get(storageKeyOf(name));
    // Files chosen in the meantime replace the saved ones.
    this.state.publish({ ...savedFiles, ...this.state.value });
  }
}

export const isEmptyDraft = (draft: PostDraftState) =>
  !textFields.some((name) => draft[name].trim()) && !fileFields.some((name) => draft[name]);

const storageKeyOf = (name: string) => `${name} of a new post`;
const requestIdKeyOf = (kind: PostType) => storageKeyOf(`${kind} id`);
