import { isEmojiImageUrl } from '../images/imageSource';

/** The fields of people, circles and posts that this package's components use. The app's own entities have them. */

export type Person = {
  readonly id: string;
  readonly username: string;
  readonly profileImage: string;
  readonly isVerified: boolean;
};

export type Circle = {
  readonly id: string;
  readonly name: string;
  /** An emoji or the URL of a picture. An uploaded picture in `imageFile` has precedence. */
  readonly image: string;
  readonly imageFile: string;
  readonly isVerified: boolean;
  readonly iJoined: boolean;
  readonly membersCount: number;
};

export type Reactions = {
  readonly mine: 'like' | 'dislike' | 'none';
  readonly likes: number;
  readonly dislikes: number;
};

export type TextPostColor = 'none' | 'blue' | 'purple' | 'yellow' | 'red' | 'green';

export type TextContent = {
  readonly type: 'TEXT';
  readonly text: string;
  readonly more: string;
  readonly color: TextPostColor;
};

export type LinkMetadata = {
  readonly title: string;
  readonly description: string;
  readonly imageUrl: string;
};

export type Poll = {
  readonly question: string;
  /** The left answer, then the right one. The list may be shorter. */
  readonly answers: readonly {
    readonly id: string;
    readonly imageUrl: string;
    readonly votesCount: number;
  }[];
  readonly votesTotal: number;
  /** ID of the signed-in user's answer, or "". */
  readonly votedAnswer: string;
};

export type PostContent =
  | TextContent
  | { readonly type: 'IMAGE'; readonly url: string; readonly text: string }
  | { readonly type: 'VIDEO'; readonly url: string; readonly thumbnailUrl: string; readonly text: string }
  | { readonly type: 'LINK'; readonly url: string; readonly metadata: LinkMetadata }
  | (Poll & { readonly type: 'POLL' });

export type Post = {
  readonly id: string;
  readonly author: Person;
  readonly content: PostContent;
  readonly deleted: boolean;
  readonly reactions: Reactions;
  readonly saved: boolean;
  readonly counters: {
    readonly saves: number;
    readonly shares: number;
    readonly comments: number;
    readonly impressions: number;
  };
};

/** The color of controls and texts on a post: light on top of pictures and videos, dark on white. */
export type PostOverlayTheme = 'light' | 'dark';

export const postOverlayTheme = ({ content }: Pick<Post, 'content'>): PostOverlayTheme =>
  content.type === 'IMAGE' || content.type === 'VIDEO' ? 'light' : 'dark';

export const scoreOf = ({ likes, dislikes }: Reactions) => likes - dislikes;

/** Returns a circle's picture, or its emoji if it has no picture. */
export function circleAvatarProps({ image, imageFile }: Pick<Circle, 'image' | 'imageFile'>) {
  const imageUrl = imageFile || (isEmojiImageUrl(image) ? '' : image);
  return { imageUrl, emoji: imageUrl ? '' : image };
}

/** Joins the two texts of a text post. Feeds show the second text on a separate card. */
export const wholeText = ({ text, more }: { text: string; more: string }) =>
  [text, more].filter(Boolean).join('\n\n');
