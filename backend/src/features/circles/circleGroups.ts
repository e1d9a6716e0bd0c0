/*
 * Keeps a list of circle topics as declared state, starting with five, and serves it through a
 * GraphQL query.
 */
import { declareState } from '../../data/declareState.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { pageBy } from '../../graphql/page.ts';
import { sampleId } from '../../sample/sampleId.ts';

interface CircleGroup {
  groupId: string;
  name: string;
}

export const createSampleGroup = (name: string): CircleGroup => ({ groupId: sampleId('group', name), name });

/** The topics by which circles are grouped. */
export const circleGroups = declareState(() =>
  ['food', 'making', 'outdoors', 'fun', 'culture'].map(createSampleGroup),
);

export const circleGroupQueries: Resolvers = {
  queries: {
    listGroups(_, { data }) {
      const groups = circleGroups(data);
      // The limit equals the number of groups and the cursor is empty, so one page holds the whole
      // list.
      return pageBy(groups, { id: '', limit: groups.length, dir: 'forward' }, ({ groupId }) => groupId);
    },
  },
};
