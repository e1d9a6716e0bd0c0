import { readEnum, readText, type JsonObject } from '../json';
import type { Id } from '../paging';

/** Notification types. Push messages, live events and the list of notifications use the same names. */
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

/** A notification, from a push message or the notify WebSocket. */
export interface PushPayload {
  readonly action: NotificationType;
  readonly message: string;
  /** The user who caused it. */
  readonly fromId: Id;
  /** What the notification is about, such as a post. `subSourceId` is a part of it, such as a comment. */
  readonly sourceId: Id;
  readonly subSourceId: Id;
}

export const parseNotificationType = (json: JsonObject) =>
  readEnum(json, 'action', notificationTypes, 'unknown');

export const parsePushPayload = (json: JsonObject): PushPayload => ({
  action: parseNotificationType(json),
  message: readText(json, 'message'),
  fromId: readText(json, 'fromId'),
  sourceId: readText(json, 'sourceId'),
  subSourceId: readText(json, 'subSourceId'),
});
