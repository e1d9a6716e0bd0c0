/*
 * Runs the circle search as two people and compares the names found, including their order.
 */
import { expect, test } from 'vitest';
import { backendStarter } from '../../testing/backendStarter.ts';
import { someCircles } from './sample/someCircles.ts';

const start = backendStarter();

// The cases cover case and trailing spaces, a word that isn't in the circle's name, a circle that
// Cleo can't see but Ann can, and an empty search, which lists what Cleo can see.
test.each([
  ['cleo', 'FOOD ', ['street food']],
  ['cleo', 'stalls', ['street food']],
  ['cleo', 'cabin', []],
  ['ann', 'cabin', ['the lindqvist cabin']],
  ['cleo', '', ['street food', 'cozy reads']],
])('%s searches the circles for "%s"', async (username, searchQuery, names) => {
  const { controls } = await start({ scenario: someCircles });
  const query = `query ($searchQuery: String, $cursor: CursorInput!) {
    circlesConnection(searchQuery: $searchQuery, cursor: $cursor) { edges { node { name } } }
  }`;
  type CirclesResponse = { circlesConnection: { edges: { node: { name: string } }[] } };
  const { circlesConnection } = await controls.runAs<CirclesResponse>(username, query, {
    searchQuery,
    cursor: { id: '', limit: 5, dir: 'forward' },
  });
  expect(circlesConnection.edges.map(({ node }) => node.name)).toEqual(names);
});
