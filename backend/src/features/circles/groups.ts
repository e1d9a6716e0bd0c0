/*
 * Holds the list of groups that circles can belong to, starting with five sample ones, and returns
 * it as a page.
 */
import { declareState } from '../../data/declareState.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { pageBy } from '../../graphql/page.ts';
import { sampleId } from '../../sample/sampleId.ts';

interface Group {
  groupId: string;
  name: string;
}

export const sampleGroup = (name: string): Group => ({ groupId: sampleId('group', name), name });

/** The topics by which circles are grouped. */
export const circleGroups = declareState(() =>
  ['food', 'making', 'outdoors', 'fun', 'culture'].map(sampleGroup),
);

export const groupsOfCircles: Resolvers = {
  queries: {
    listGroups(_, { data }) {
      const groups = circleGroups(data);
      // The limit equals the number of groups, so one page has room for the whole list and clients
      // needn't continue.
      return pageBy(groups, { id: '', limit: groups.length, dir: 'forward' }, ({ groupId }) => groupId);
    },
  },
};
