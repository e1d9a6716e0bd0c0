import type { Scenario } from '../../../sample/Scenario.ts';
import { addSampleCircle } from '../../../sample/circles.ts';
import { addSamplePerson } from '../../../sample/people.ts';
import { addPosts, text } from '../../../sample/posts.ts';
import { somePosts } from '../../posts/sample/somePosts.ts';

/** `somePosts` with a private circle, and one where only the director can post. Cleo is in none of the circles. */
export const someCircles: Scenario = (site) => {
  somePosts(site);
  const { data } = site;
  addSamplePerson(data, 'cleo');
  addSampleCircle(data, 'the lindqvist cabin', { ann: 'DIRECTOR', ben: 'MEMBER' });
  addSampleCircle(data, 'cozy reads', { ann: 'DIRECTOR', ben: 'MEMBER' });
  addPosts(data, [
    {
      shortId: 'cabin00001',
      author: 'ben',
      circle: 'the lindqvist cabin',
      minutesAgo: 30,
      content: text('who has the keys?'),
    },
  ]);
};
