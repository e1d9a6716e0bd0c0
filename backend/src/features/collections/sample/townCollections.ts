import { canSeePost } from '../../../data/posts.ts';
import { circleId } from '../../../sample/circles.ts';
import { personId } from '../../../sample/people.ts';
import type { Scenario } from '../../../sample/Scenario.ts';
import { addSampleCollection } from './addSampleCollection.ts';

/** Adds collections of several people. Ann has saved the 1,000 oldest posts, of which few appear in her feed. */
export const addTownCollections: Scenario = ({ data }) => {
  const oldest = (count: number) =>
    data.posts.all.filter((post) => canSeePost(data, post, personId('ann'))).slice(0, count);
  const from = (circle: string, count: number) => data.posts.ofCircle(circleId(circle)).slice(0, count);
  addSampleCollection(data, {
    owner: 'ann',
    title: 'everything, please',
    isPublic: false,
    posts: () => oldest(1000),
  });
  addSampleCollection(data, { owner: 'ann', title: 'soup research', posts: () => from('street food', 12) });
  addSampleCollection(data, { owner: 'ben', title: 'bread theory', posts: () => from('slow bread', 9) });
  addSampleCollection(data, {
    owner: 'ben',
    title: 'one day, maybe',
    isPublic: false,
    posts: () => from('film cameras', 4),
  });
  addSampleCollection(data, {
    owner: 'cleo',
    title: 'moons that are not mine',
    posts: () => from('night sky', 14),
  });
};
