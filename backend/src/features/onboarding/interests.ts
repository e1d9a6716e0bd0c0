import { declareState } from '../../data/declareState.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';

interface Interest {
  id: string;
  name: string;
  emoji: string;
  /** The genders for which this interest is suggested. */
  genders: readonly string[];
  circleIds: readonly string[];
}

export const interestsOf = declareState((): Interest[] => []);

export const interests: Resolvers = {
  openToAnyone: ['getTags', 'getCirclesForTags'],

  queries: {
    getTags: ({ gender }: { gender: string }, { data }) =>
      interestsOf(data).filter(({ genders }) => genders.includes(gender) || !hasOwnInterests(gender)),

    getCirclesForTags({ tagIDs }: { tagIDs: string[] }, { data }) {
      const chosenInterests = interestsOf(data).filter(({ id }) => tagIDs.includes(id));
      const ids = new Set(chosenInterests.flatMap(({ circleIds }) => circleIds));
      // Private circles can only be joined by invitation.
      return [...ids].filter((id) => (data.circles.get(id)?.visibility ?? 'PRIVATE') !== 'PRIVATE');
    },
  },
};

/** People of other genders can choose from all interests. */
const hasOwnInterests = (gender: string) => gender === 'female' || gender === 'male';
