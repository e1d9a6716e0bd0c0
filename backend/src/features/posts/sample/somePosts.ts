import { addKnownPosts } from '../../../sample/knownPosts.ts';
import type { Scenario } from '../../../sample/Scenario.ts';
import { twoMembers } from '../../../sample/twoMembers.ts';

/** `twoMembers` with one post of each kind, and one for each edge case. */
export const somePosts: Scenario = (site) => {
  twoMembers(site);
  addKnownPosts(site.data);
};
