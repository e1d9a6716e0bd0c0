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
  /** Of a video that a live event brought, else mostly "". */
  readonly thumbUrl: string;
  /** In bytes. */
  readonly size: number;
  /** "image", "video" or "application/pdf". */
  readonly fileType: string;
}

/** It opens outside of the app; everything else is a picture or a video. */
export const isDocument = ({ fileType }: ChatAttachment) => fileType.includes('pdf');

/** Chosen for a message that isn't sent yet: without an id, under a local address. */
export interface PickedAttachment extends ChatAttachment {
  readonly file: PickedFile;
}

/** The preview of a link in the text. */
export interface ChatEmbed {
  readonly id: Id;
  readonly status: 'LOADING' | 'SUCCESS' | 'ERROR';
  readonly linkMetaData: LinkMetadata;
}

/** What a message brings instead of a text. The post and the circle are stored once for all: `usePost`, `useCircle`. */
export type ChatComponent =
  | { readonly type: 'CIRCLE_INVITE'; readonly circleId: Id; readonly userId: Id }
  | { readonly type: 'GLITTER_BOMB'; readonly senderId: Id; readonly senderUsername: string }
  /** The post isn't in its store when the signed-in user can't see it any more. */
  | { readonly type: 'POST'; readonly postId: Id }
  /** Of a later version of the app. */
  | { readonly type: 'UNKNOWN' };

export interface ChatMessage {
  /** "" as long as the back end hasn't stored it: such a message takes no answer, reaction or deletion. */
  readonly id: Id;
  readonly content: string;
  readonly createdAt: string;
  readonly author: Person;
  /** The author's role in the chat. */
  readonly role: ChatRole;
  /**
   * created: on its way, or just stored and its place among the others not told yet. viewed: it stands where the back end
   * has it.
   */
  readonly status: 'created' | 'notSent' | 'viewed';
  readonly reactions: readonly ChatMessageReaction[];
  readonly attachments: readonly ChatAttachment[];
  readonly embeds: readonly ChatEmbed[];
  readonly component: ChatComponent | undefined;
  /** The message that this one answers. */
  readonly replyContent: ChatMessage | undefined;
}

/** What a person is writing, or has written. */
export interface ChatMessageDraft {
  readonly text: string;
  readonly attachments: readonly PickedAttachment[];
  readonly repliedTo: ChatMessage | undefined;
  /** A post that is shared with these words. */
  readonly postId?: Id;
}

export const emptyDraft: ChatMessageDraft = { text: '', attachments: [], repliedTo: undefined };

export const isDraftEmpty = ({ text, attachments }: ChatMessageDraft) =>
  text.trim() === '' && attachments.length === 0;
