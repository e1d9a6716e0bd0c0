/*
 * Reads and replaces the viewer's notification settings. Only the disabled ones are stored, so a
 * setting counts as enabled unless it is in that set.
 */
import type { Setting } from '../../data/notifications.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';

/**
 * A record instead of an array, because the compiler then reports a Setting that is missing here.
 */
const settingNames: Record<Setting, true> = {
  likes: true,
  comments: true,
  newFollowers: true,
  mentions: true,
  directMessages: true,
  postsFromAccountsYouFollow: true,
  circleChats: true,
  groupChats: true,
  commentLikes: true,
  glitterBombs: true,
  postSaves: true,
  postShares: true,
  seeds: true,
  circleJoins: true,
  circleInvites: true,
};
const allSettings = Object.keys(settingNames) as Setting[];

export const notificationSettings: Resolvers = {
  queries: {
    getNotificationSettings: (_, { viewer: { id, disabledNotifications } }) => ({
      notificationId: id,
      ...Object.fromEntries(allSettings.map((setting) => [setting, !disabledNotifications.has(setting)])),
    }),
  },

  mutations: {
    upsertNotificationSettings(
      { settings: newSettings }: { settings: Record<Setting, boolean> },
      { viewer },
    ) {
      // Replaces the whole set: a setting that is left out of the input counts as false and
      // becomes disabled.
      viewer.disabledNotifications = new Set(allSettings.filter((setting) => !newSettings[setting]));
      return done;
    },
  },
};
