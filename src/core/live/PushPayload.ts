import { readMember, readText, type JsonObject } from '../json';
import type { Id } from '../paging';

/** What people are told about, as push messages, live events and the list of notifications name it alike. */
const notificationTypes = [
  'glitterbomb',
  'follow',
  'post_comment',
  'comment_reaction',
  'post_reaction',
  'message_reply',
  'message',
  'seeds_received',
  'post_shared',
  'post_saved',
  'post_reported_to_circle_moderators',
  'user_banned_from_circle',
  'user_unbanned_from_circle',
  'user_banned_from_app',
  'user_unbanned_from_app',
  'post_removed_by_moderator',
  'post_removed_by_ombrel',
  'election_about_to_lose',
  'election_someone_passed',
  'circle',
  'post',
  'profile',
  'user',
  'user_joined_a_circle',
  'user_invited_to_a_circle',
  'unknown',
] as const;
export type NotificationType = (typeof notificationTypes)[number];

/** A piece of news, from a push message or the notify websocket. */
export interface PushPayload {
  readonly action: NotificationType;
  readonly message: string;
  /** The user who caused it. */
  readonly fromId: Id;
  /** What it is about, such as a post, and what belongs to that, such as a comment. */
  readonly sourceId: Id;
  readonly subSourceId: Id;
}

export const parseNotificationType = (json: JsonObject) =>
  readMember(json, 'action', notificationTypes, 'unknown');

export const parsePushPayload = (json: JsonObject): PushPayload => ({
  action: parseNotificationType(json),
  message: readText(json, 'message'),
  fromId: readText(json, 'fromId'),
  sourceId: readText(json, 'sourceId'),
  subSourceId: readText(json, 'subSourceId'),
});
