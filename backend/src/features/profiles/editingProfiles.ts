/*
 * Tells whether a user name is free, and applies a partial edit to the viewer's own profile. The
 * edit changes the viewer object in place, once the requested name has passed its check.
 */
import { findPersonByUsername } from '../../data/people.ts';
import { requireFreeUsername } from '../../data/usernames.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';

interface ProfileInfo {
  username?: string | null;
  name?: string | null;
  bio?: string | null;
  age?: number | null;
  coverImage?: string | null;
}

export const editingProfiles: Resolvers = {
  openToAnyone: ['checkUsername'],

  queries: {
    // Takes no account of who asks, so a person's own current name counts as taken here.
    checkUsername: ({ username }: { username: string }, { data }) => ({
      username,
      available: !findPersonByUsername(data, username),
    }),
  },

  mutations: {
    updateProfileInfo({ profile }: { profile: { info: ProfileInfo } }, { data, viewer }) {
      const { username, name, bio, age, coverImage } = profile.info;
      // Comes before the first assignment, so a refused name leaves the whole profile as it was.
      if (username != null) requireFreeUsername(data, username, viewer);
      // Null and undefined both keep the old value. An empty string is neither, so it replaces
      // what was there.
      viewer.username = username ?? viewer.username;
      viewer.fullName = name ?? viewer.fullName;
      viewer.bio = bio ?? viewer.bio;
      viewer.coverImage = coverImage ?? viewer.coverImage;
      if (age != null) {
        viewer.age = age;
        // Giving an age completes this step. Sending an age again finds nothing to remove and does
        // no harm.
        viewer.pendingSteps = viewer.pendingSteps.filter((step) => step !== 'Age');
      }
      return done;
    },
  },
};
