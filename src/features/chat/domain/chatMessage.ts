import type { PickedFile } from '../../../core/files/PickedFile';
import type { Id } from '../../../core/paging';
import type { Person } from '../../../core/session/person';
import type { LinkMetadata } from '../../posts/domain/post';

export const chatRoles = ['NONE', 'MEMBER', 'MODERATOR', 'DIRECTOR'] as const;
export type ChatRole = (typeof chatRoles)[number];

export interface ChatMessageReaction {
  /** The emoji itself. */
  readonly reaction: string;
  /** By the signed-in user. */
  readonly hasReacted: boolean;
  readonly count: number;
}

export interface ChatAttachment {
  readonly id: Id;
  readonly filename: string;
  readonly url: string;
  /** Set for a video from a live event, otherwise usually "". */
  readonly thumbUrl: string;
  /** In bytes. */
  readonly size: number;
  /** "image", "video" or "application/pdf". */
  readonly fileType: string;
}

/** Documents open outside the app. All other attachments are pictures or videos. */
export const isDocument = ({ fileType }: ChatAttachment) => fileType.includes('pdf');

/** An attachment of a message that isn't sent yet. It has no id, and `url` is local. */
export interface PickedAttachment extends ChatAttachment {
  readonly file: PickedFile;
}

/** The preview of a link in the text. */
export interface ChatEmbed {
  readonly id: Id;
  readonly status: 'LOADING' | 'SUCCESS' | 'ERROR';
  readonly linkMetaData: LinkMetadata;
}

/** Special content of a message. Posts and circles are in their own stores: `usePost`, `useCircle`. */
export type ChatComponent =
  | { readonly type: 'CIRCLE_INVITE'; readonly circleId: Id; readonly userId: Id }
  | { readonly type: 'GLITTER_BOMB'; readonly senderId: Id; readonly senderUsername: string }
  /** The post isn't in the `PostStore` if the signed-in user can no longer see it. */
  | { readonly type: 'POST'; readonly postId: Id }
  /** Content that this version of the app can't show yet. */
  | { readonly type: 'UNKNOWN' };

export interface ChatMessage {
  /** "" until the back end has stored the message. Until then, the user can't reply or react to it. */
  readonly id: Id;
  readonly content: string;
  readonly createdAt: string;
  readonly author: Person;
  /** The author's role in the chat. */
  readonly role: ChatRole;
  /**
   * created: being sent, or stored but with an unknown position among the other messages. notSent: sending failed.
   * viewed: stored, in the back end's order.
   */
  readonly status: 'created' | 'notSent' | 'viewed';
  readonly reactions: readonly ChatMessageReaction[];
  readonly attachments: readonly ChatAttachment[];
  readonly embeds: readonly ChatEmbed[];
  readonly component: ChatComponent | undefined;
  /** The message that this one replies to. */
  readonly replyContent: ChatMessage | undefined;
}

/** A message that the user is writing or has written. */
export interface ChatMessageDraft {
  readonly text: string;
  readonly attachments: readonly PickedAttachment[];
  readonly repliedTo: ChatMessage | undefined;
  /** A post that is shared with this text. */
  readonly postId?: Id;
}

export const emptyDraft: ChatMessageDraft = { text: '', attachments: [], repliedTo: undefined };

/** Returns what the user has added to a draft since tapping "send": the beginning of the next message. */
export const removeSentInput = (sent: ChatMessageDraft, current: ChatMessageDraft): ChatMessageDraft => ({
  text: (current.text.startsWith(sent.text)
    ? current.text.slice(sent.text.length)
    : current.text
  ).trimStart(),
  attachments: current.attachments.filter((attachment) => !sent.attachments.includes(attachment)),
  repliedTo: current.repliedTo === sent.repliedTo ? undefined : current.repliedTo,
});

export const isDraftEmpty = ({ text, attachments }: ChatMessageDraft) =>
  text.trim() === '' && attachments.length === 0;
