import { remember } from '../../data/remember.ts';
import type { Answers } from '../../graphql/answers.ts';

interface Interest {
  id: string;
  name: string;
  emoji: string;
  /** Those who are asked about it first. */
  genders: readonly string[];
  circleIds: readonly string[];
}

export const interestsOf = remember((): Interest[] => []);

export const interests: Answers = {
  openToAnyone: ['getTags', 'getCirclesForTags'],

  queries: {
    getTags: ({ gender }: { gender: string }, { data }) =>
      interestsOf(data).filter(({ genders }) => genders.includes(gender) || !isAskedFirst(gender)),

    getCirclesForTags({ tagIDs }: { tagIDs: string[] }, { data }) {
      const chosen = interestsOf(data).filter(({ id }) => tagIDs.includes(id));
      const ids = new Set(chosen.flatMap(({ circleIds }) => circleIds));
      // Nobody is led into a circle that invites its members.
      return [...ids].filter((id) => (data.circles.get(id)?.visibility ?? 'PRIVATE') !== 'PRIVATE');
    },
  },
};

/** Everybody else chooses from all of them. */
const isAskedFirst = (gender: string) => gender === 'female' || gender === 'male';
