import type { Answers } from '../../graphql/answers.ts';
import { pageBy } from '../../graphql/page.ts';
import { sampleId } from '../../sample/sampleId.ts';

/** What circles can be about. */
export const groups = ['food', 'making', 'outdoors', 'fun', 'culture'].map((name) => ({
  groupId: sampleId('group', name),
  name,
}));

export const groupsOfCircles: Answers = {
  queries: {
    listGroups: () =>
      pageBy(groups, { id: '', limit: groups.length, dir: 'forward' }, (each) => each.groupId),
  },
};
