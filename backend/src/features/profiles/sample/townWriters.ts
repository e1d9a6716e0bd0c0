/*
 * Adds sample people's posts and comments to the town. The person and the circle membership are
 * created at once, while everything that concerns posts waits in the callback given to
 * fillPostsLater. The circle must exist beforehand, or requireFound refuses.
 */
import { addToCircle } from '../../../data/circles.ts';
import { requireFound } from '../../../refusal.ts';
import { daysAgo } from '../../../sample/ago.ts';
import { circleId } from '../../../sample/circles.ts';
import { addSampleComments } from '../../../sample/comments.ts';
import { addSamplePerson, personId } from '../../../sample/people.ts';
import { addPosts, photo, text } from '../../../sample/posts.ts';
import type { Scenario } from '../../../sample/Scenario.ts';

const cabin = 'the lindqvist cabin';

/**
 * Adds 300 comments by Marlow to "one thing a day", and two posts and a comment to the private "the lindqvist cabin".
 * Also adds a person with a very long user name and no full name.
 */
export const addTownWriters: Scenario = ({ data }) => {
  addSamplePerson(data, 'otter_of_the_north_sea', { coverImage: '' });
  const marlow = personId('marlow');
  const circle = requireFound(data.circles.get(circleId(cabin)), cabin);
  // Makes marlow a member long before the two posts below, which are about two days old.
  addToCircle(data, circle, marlow, { role: 'MEMBER', joinedAt: daysAgo(data, 200) });
  data.fillPostsLater(() => {
    // Reads posts that are already in the circle, so with fewer than 300 of them there are fewer
    // comments.
    const daily = data.posts.ofCircle(circleId('one thing a day')).slice(0, 300);
    // The number in the text starts at 1 and the likes run from 0 to 6 in turn: for i = 8 the
    // comment says "number 9" and has 1 like.
    for (const [i, post] of daily.entries())
      addSampleComments(data, post, [
        { author: 'marlow', text: `number ${i + 1} is in the archive now`, likes: i % 7 },
      ]);
    addPosts(data, [
      {
        shortId: 'marlow0001',
        author: 'marlow',
        circle: cabin,
        minutesAgo: 3000,
        content: text('the key is under the third stone'),
      },
      {
        shortId: 'marlow0002',
        author: 'marlow',
        circle: cabin,
        minutesAgo: 2900,
        content: photo('cabin', 'marlow', 'not that stone'),
      },
      {
        shortId: 'otter00001',
        author: 'otter_of_the_north_sea',
        minutesAgo: 90,
        content: text('hello from below'),
      },
    ]);
    // Must follow addPosts, which creates the post that is looked up here.
    addSampleComments(data, data.posts.getByShortId('marlow0001')!, [
      { author: 'marlow', text: 'the other third stone' },
    ]);
  });
};
