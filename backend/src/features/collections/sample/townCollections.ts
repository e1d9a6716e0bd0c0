/*
 * Fills the town with collections whose posts are picked by age, from what Ann can see or from a
 * single circle. The picks are functions, because addSampleCollection calls them only when the
 * posts are filled in.
 */
import { canSeePost } from '../../../data/posts.ts';
import { circleId } from '../../../sample/circles.ts';
import { personId } from '../../../sample/people.ts';
import type { Scenario } from '../../../sample/Scenario.ts';
import { addSampleCollection } from './addSampleCollection.ts';

/** Adds collections of several people. Ann has saved the 1,000 oldest posts, of which few appear in her feed. */
export const addTownCollections: Scenario = ({ data }) => {
  // Filters before cutting, so that posts hidden from Ann don't use up the count.
  const oldestPosts = (count: number) =>
    data.posts.all.filter((post) => canSeePost(data, post, personId('ann'))).slice(0, count);
  const oldestPostsOf = (circle: string, count: number) =>
    data.posts.ofCircle(circleId(circle)).slice(0, count);
  addSampleCollection(data, {
    owner: 'ann',
    title: 'everything, please',
    isPublic: false,
    posts: () => oldestPosts(1000),
  });
  // A post can be in both of Ann's collections, and the one filled last sets its save time. That
  // is at least 4001 minutes ago (5000 - 999), still before the earliest adding, 2500 minutes ago,
  // so the post shows in both.
  addSampleCollection(data, {
    owner: 'ann',
    title: 'soup research',
    posts: () => oldestPostsOf('street food', 12),
  });
  addSampleCollection(data, {
    owner: 'ben',
    title: 'bread theory',
    posts: () => oldestPostsOf('slow bread', 9),
  });
  addSampleCollection(data, {
    owner: 'ben',
    title: 'one day, maybe',
    isPublic: false,
    posts: () => oldestPostsOf('film cameras', 4),
  });
  addSampleCollection(data, {
    owner: 'cleo',
    title: 'moons that are not mine',
    posts: () => oldestPostsOf('night sky', 14),
  });
};
