import { addKnownPosts } from '../../../sample/knownPosts.ts';
import type { Scenario } from '../../../sample/Scenario.ts';
import { twoMembers } from '../../../sample/twoMembers.ts';

/** Two members and their circle, with one post of each kind and of each odd case. */
export const somePosts: Scenario = (site) => {
  twoMembers(site);
  addKnownPosts(site.data);
};
