import type { PickedMedia } from '../../../core/files/PickedFile';
import type { Id } from '../../../core/paging';
import type { TextPostColor } from './post';

/** In mebibytes, for the picture or video of a post. */
export const maxMediaMebibytes = 100;

interface ComposedTextContent {
  readonly type: 'TEXT';
  readonly text: string;
  readonly color: TextPostColor;
}

interface ComposedImageContent {
  readonly type: 'IMAGE';
  readonly file: PickedMedia;
  readonly text: string;
}

interface ComposedVideoContent {
  readonly type: 'VIDEO';
  readonly file: PickedMedia;
  readonly text: string;
}

interface ComposedLinkContent {
  readonly type: 'LINK';
  readonly url: string;
}

interface ComposedPollContent {
  readonly type: 'POLL';
  readonly question: string;
  /** Left, right. */
  readonly answers: readonly PickedMedia[];
}

export type ComposedPostContent =
  | ComposedTextContent
  | ComposedImageContent
  | ComposedVideoContent
  | ComposedLinkContent
  | ComposedPollContent;

/** A finished post that isn't published yet. */
export interface ComposedPost {
  /** The same for every attempt to send this post, even after an app restart. See `createOnce` for lost responses. */
  readonly requestId: Id;
  /** "" for a post on the author's profile, or while no circle is chosen. */
  readonly circleId: Id;
  readonly content: ComposedPostContent;
}

export const filesOf = (content: ComposedPostContent): readonly PickedMedia[] =>
  'file' in content ? [content.file] : 'answers' in content ? content.answers : [];
