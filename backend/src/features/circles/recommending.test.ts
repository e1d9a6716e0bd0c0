/*
 * Checks the circles suggested to Ben for a new post, and the separate list of those he last
 * posted to. Posts are added directly, then both lists are read in one query.
 */
import { expect, test } from 'vitest';
import { addPost } from '../../data/posts.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { someChats } from '../chat/sample/someChats.ts';

const start = backendStarter();

interface Answer {
  getRecommendedCircles: { edges: { node: NamedItem }[]; postedTo: { edges: { node: NamedItem }[] } };
}
interface NamedItem {
  name: string;
}

test('recommends circles where the user may post, and lists separately where they posted last', async () => {
  const { controls, data } = await start({ scenario: someChats });
  const ben = controls.person('ben').id;
  const [food, vinyl] = [controls.circle('street food'), controls.circle('vinyl sundays')];
  // Vinyl comes first and last, so it must lead the list of recent circles and appear there once.
  for (const circleId of [vinyl.id, food.id, vinyl.id])
    addPost(data, { authorId: ben, circleId, content: { type: 'TEXT', text: 'a', more: '', color: 'blue' } });
  const ask = async (search: string) => {
    const { getRecommendedCircles: found } = await controls.ask<Answer>(
      'ben',
      `query($input: GetRecommendedCirclesInput!) {
        getRecommendedCircles(input: $input) { edges { node { name } } postedTo { edges { node { name } } } }
      }`,
      { input: { kind: 'CreatingPost', search } },
    );
    return [found, found.postedTo].map(({ edges }) => edges.map(({ node }) => node.name));
  };
  const names = [food.name, vinyl.name];
  // Sorted before comparing, as the order without a search is not under test.
  expect((await ask('')).map((list) => list.toSorted())).toEqual([names, names]);
  // The search ignores case and narrows only the recommendations.
  expect(await ask('VINYL')).toEqual([[vinyl.name], [vinyl.name, food.name]]);
  vinyl.members.delete(ben);
  // After leaving, Ben's earlier posts no longer keep vinyl in either list.
  expect(await ask('')).toEqual([[food.name], [food.name]]);
});
