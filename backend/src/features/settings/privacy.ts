import { type Answers, done } from '../../graphql/answers.ts';

export const privacy: Answers = {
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
