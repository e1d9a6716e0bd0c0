import { randomUUID } from 'node:crypto';
import type { Data } from './data.ts';
import { insertChronologically } from './insertChronologically.ts';

/** All kinds of notifications, with the settings that switch them off; null if users can't switch them off. */
interface SettingOfAction {
  circle: null;
  comment_reaction: 'commentLikes';
  election_about_to_lose: null;
  election_someone_passed: null;
  follow: 'newFollowers';
  glitterbomb: 'glitterBombs';
  message: 'circleChats' | 'directMessages' | 'groupChats';
  post: 'postsFromAccountsYouFollow';
  post_comment: 'comments';
  post_reaction: 'likes';
  post_removed_by_moderator: null;
  post_removed_by_ombrel: null;
  post_reported_to_circle_moderators: null;
  post_saved: 'postSaves';
  post_shared: 'postShares';
  profile: null;
  seeds_received: 'seeds';
  user: null;
  user_banned_from_app: null;
  user_banned_from_circle: null;
  user_invited_to_a_circle: 'circleInvites';
  user_joined_a_circle: 'circleJoins';
  user_unbanned_from_app: null;
  user_unbanned_from_circle: null;
}

export type Action = keyof SettingOfAction;
/** Mentions have a setting, but cause no notifications yet. */
export type Setting = NonNullable<SettingOfAction[Action]> | 'mentions';
/** An action with a setting that silences it. */
export type NotificationKind = { [Each in Action]: { action: Each; setting: SettingOfAction[Each] } }[Action];

export interface Notification {
  id: string;
  receiverId: string;
  fromId: string;
  action: Action;
  source: NotificationParty;
  subSource: NotificationParty;
  readAt: string | null;
  createdAt: string;
}

/** Something that a notification is about, with its name and picture at that time. */
export interface NotificationParty {
  id: string;
  type: number;
  name: string;
  avatar: string;
}

export const partyType = { nothing: 0, user: 1, circle: 2, post: 3, comment: 4, chat: 5, message: 6 };
export const noParty: NotificationParty = { id: '', type: partyType.nothing, name: '', avatar: '' };

export function addNotification(
  data: Data,
  notification: Pick<Notification, 'receiverId' | 'fromId' | 'action'> & Partial<Notification>,
) {
  insertChronologically(data.notifications, {
    id: randomUUID(),
    source: noParty,
    subSource: noParty,
    readAt: null,
    createdAt: data.now(),
    ...notification,
  });
}
