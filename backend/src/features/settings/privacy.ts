/*
 * Reads and changes whether the viewer accepts direct messages only from people they follow;
 * reading is a mutation here too.
 */
import { type Resolvers, done } from '../../graphql/resolvers.ts';

export const privacy: Resolvers = {
  mutations: {
    getPrivacySettings: (_, { viewer }) => ({
      directMessagesFromAccountsYouFollow: viewer.onlyMessagesFromFollowed,
    }),
    updatePrivacySettings({ OnlyDMFromFollowed }: { OnlyDMFromFollowed: boolean }, { viewer }) {
      viewer.onlyMessagesFromFollowed = OnlyDMFromFollowed;
      return done;
    },
  },
};
