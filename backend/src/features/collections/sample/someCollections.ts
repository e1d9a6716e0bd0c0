import type { Scenario } from '../../../sample/Scenario.ts';
import { somePosts } from '../../posts/sample/somePosts.ts';
import { addSampleCollection } from './addSampleCollection.ts';

/** Ann has "soup research" with one post of each kind. Ben has a public and a private collection with one post each. */
export const someCollections: Scenario = (site) => {
  somePosts(site);
  const { data } = site;
  const findPosts = (...shortIds: string[]) => shortIds.map((shortId) => data.posts.getByShortId(shortId)!);
  addSampleCollection(data, {
    owner: 'ann',
    title: 'soup research',
    isPublic: false,
    posts: () => findPosts('link000001', 'text000001', 'poll000001', 'video00001', 'photo00001'),
  });
  addSampleCollection(data, { owner: 'ben', title: 'bread theory', posts: () => findPosts('ownpost001') });
  addSampleCollection(data, {
    owner: 'ben',
    title: 'one day, maybe',
    isPublic: false,
    posts: () => findPosts('photo00002'),
  });
};
