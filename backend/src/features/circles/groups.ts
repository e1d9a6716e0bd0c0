import { remember } from '../../data/remember.ts';
import type { Answers } from '../../graphql/answers.ts';
import { pageBy } from '../../graphql/page.ts';
import { sampleId } from '../../sample/sampleId.ts';

interface Group {
  groupId: string;
  name: string;
}

export const sampleGroup = (name: string): Group => ({ groupId: sampleId('group', name), name });

/** The topics by which circles are grouped. */
export const circleGroups = remember(() => ['food', 'making', 'outdoors', 'fun', 'culture'].map(sampleGroup));

export const groupsOfCircles: Answers = {
  queries: {
    listGroups(_, { data }) {
      const groups = circleGroups(data);
      return pageBy(groups, { id: '', limit: groups.length, dir: 'forward' }, ({ groupId }) => groupId);
    },
  },
};
