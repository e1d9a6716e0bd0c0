import type { Setting } from '../../data/notifications.ts';
import { type Answers, done } from '../../graphql/answers.ts';

const kinds: Record<Setting, true> = {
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
const settings = Object.keys(kinds) as Setting[];

export const notificationSettings: Answers = {
  queries: {
    getNotificationSettings: (_, { viewer: { id, silenced } }) => ({
      notificationId: id,
      ...Object.fromEntries(settings.map((setting) => [setting, !silenced.has(setting)])),
    }),
  },

  mutations: {
    upsertNotificationSettings({ settings: wanted }: { settings: Record<Setting, boolean> }, { viewer }) {
      viewer.silenced = new Set(settings.filter((setting) => !wanted[setting]));
      return done;
    },
  },
};
