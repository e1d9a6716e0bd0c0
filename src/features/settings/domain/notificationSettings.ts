import type { Id } from '../../../core/paging';

/** The kinds of notifications, with their names in the analytics. */
export const notificationSettingKinds = {
  likes: 'likes',
  comments: 'comments',
  commentLikes: 'comment_likes',
  postSaves: 'post_saves',
  postShares: 'posts_shares',
  glitterBombs: 'glitter_bombs',
  newFollowers: 'new_followers',
  mentions: 'mentions',
  directMessages: 'direct_messages',
  postsFromAccountsYouFollow: 'posts_from_accounts_you_follow',
  circleChats: 'circle_chats',
  groupChats: 'group_chats',
  seeds: 'seeds',
  circleJoins: 'circle_joins',
  circleInvites: 'circle_invites',
} as const;

export type NotificationSettingKind = keyof typeof notificationSettingKinds;

/** The back end only saves the whole set, with the id that it was loaded with. */
export type NotificationSettings = Readonly<
  { notificationId: Id } & Record<NotificationSettingKind, boolean>
>;
