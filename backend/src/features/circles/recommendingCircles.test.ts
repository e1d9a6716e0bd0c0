/*
 * Runs the recommendations query as Ben for the kind 'CreatingPost' and compares the names in its
 * two lists: circles that suit, and circles he posted to.
 */
import { expect, test } from 'vitest';
import { addPost } from '../../data/posts.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { someChats } from '../chat/sample/someChats.ts';

const start = backendStarter();

interface RecommendationsResponse {
  getRecommendedCircles: { edges: { node: NamedItem }[]; postedTo: { edges: { node: NamedItem }[] } };
}
interface NamedItem {
  name: string;
}

test('recommends circles where the user may post, and lists separately where they posted last', async () => {
  const { controls, data } = await start({ scenario: someChats });
  const ben = controls.person('ben').id;
  const [food, vinyl] = [controls.circle('street food'), controls.circle('vinyl sundays')];
  // Ben posts to vinyl, food, vinyl. Read backwards and without duplicates, that is vinyl, food,
  // the order expected further down.
  for (const circleId of [vinyl.id, food.id, vinyl.id])
    addPost(data, { authorId: ben, circleId, content: { type: 'TEXT', text: 'a', more: '', color: 'blue' } });
  const recommend = async (search: string) => {
    const { getRecommendedCircles: recommended } = await controls.runAs<RecommendationsResponse>(
      'ben',
      `query($input: GetRecommendedCirclesInput!) {
        getRecommendedCircles(input: $input) { edges { node { name } } postedTo { edges { node { name } } } }
      }`,
      { input: { kind: 'CreatingPost', search } },
    );
    return [recommended, recommended.postedTo].map(({ edges }) => edges.map(({ node }) => node.name));
  };
  const names = [food.name, vinyl.name];
  // Both lists are sorted by name here, so this step checks their contents but not their order.
  expect((await recommend('')).map((list) => list.toSorted())).toEqual([names, names]);
  // The search ignores case and narrows the first list only; postedTo keeps both circles.
  expect(await recommend('VINYL')).toEqual([[vinyl.name], [vinyl.name, food.name]]);
  // Ben's posts in the circle stay, so this shows that having posted isn't enough without
  // membership.
  vinyl.members.delete(ben);
  expect(await recommend('')).toEqual([[food.name], [food.name]]);
});
