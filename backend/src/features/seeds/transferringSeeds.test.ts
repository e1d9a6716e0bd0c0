/*
 * Tests transfers of seeds through the GraphQL API, comparing the amounts stored on the circle
 * before and after. One test walks through the limits of a single transfer, the other sends many
 * at once and checks that the sum stays the same.
 */
import { expect, test } from 'vitest';
import { personId } from '../../sample/people.ts';
import { toGraphQLLiteral } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { someElection } from '../elections/sample/someElection.ts';

const start = backendStarter();

/**
 * Starts a backend with the election scenario and returns helpers bound to one circle.
 * transferSeeds sends a real mutation, while seedsOf reads the circle's map directly, so the
 * result is checked independently of the resolvers.
 */
async function startWithSeeds(circleName = 'night sky') {
  const { controls, data } = await start({ scenario: someElection });
  const circle = controls.circle(circleName);
  const transferSeeds = async (from: string, to: string, seedsAmount: number) => {
    const input = toGraphQLLiteral({ circleId: circle.id, recipientId: personId(to), seedsAmount });
    const { transferSeeds } = await controls.runAs<{ transferSeeds: { success: boolean } }>(
      from,
      `mutation { transferSeeds(transferInput: ${input}) { success } }`,
    );
    return transferSeeds.success;
  };
  const seedsOf = (username: string) => circle.seeds.get(personId(username)) ?? 0;
  return { data, transferSeeds, seedsOf };
}

// The rows for 1500 and 1501 mark the exact limit of what Ann can send in "night sky". A transfer
// to herself fails even though she has enough.
test.each([
  ['night sky', 'ben', 1, true],
  ['night sky', 'ben', 1500, true],
  ['night sky', 'ben', 1501, false],
  ['night sky', 'ben', 0, false],
  ['night sky', 'ben', -100, false],
  ['night sky', 'ann', 10, false],
  // Ann has 40 seeds there, but all of them are locked.
  ['film cameras', 'ben', 1, false],
])('in "%s", a transfer from Ann to %s of %i seeds succeeds: %s', async (circle, to, amount, succeeds) => {
  const { data, transferSeeds, seedsOf } = await startWithSeeds(circle);
  const before = [seedsOf('ann'), seedsOf('ben')] as const;
  expect(await transferSeeds('ann', to, amount)).toBe(succeeds);
  // A refused transfer must leave both amounts as they were.
  const moved = succeeds ? amount : 0;
  expect([seedsOf('ann'), seedsOf('ben')]).toEqual([before[0] - moved, before[1] + moved]);
  // The notification's source carries the amount as its name, so a transfer of 1500 gives ['1500']
  // and a refused one gives an empty list.
  expect(
    data.notifications.flatMap(({ action, source }) => (action === 'seeds_received' ? source.name : [])),
  ).toEqual(succeeds ? [String(amount)] : []);
});

test('100 parallel transfers lose no seeds and leave nobody with a negative amount', async () => {
  const { transferSeeds, seedsOf } = await startWithSeeds();
  const people = ['ann', 'ben', 'cleo'] as const;
  const countSeeds = () => people.reduce((sum, name) => sum + seedsOf(name), 0);
  const before = countSeeds();
  const results = await Promise.all(
    Array.from({ length: 100 }, async (_, i) => {
      // The recipient is one or two places after the sender, so never the sender. For i = 0 Ann
      // sends Ben 90, for i = 1 Ben sends Ann 97, and for i = 99 Ann sends Cleo 783.
      const success = await transferSeeds(people[i % 3]!, people[(i + 1 + (i % 2)) % 3]!, 90 + 7 * i);
      // Checked after each reply, not just at the end, so that a temporary negative amount is
      // noticed too.
      expect(Math.min(...people.map(seedsOf))).toBeGreaterThanOrEqual(0);
      return success;
    }),
  );
  expect(countSeeds()).toBe(before);
  // Some transfers exceeded the available amount.
  expect(new Set(results)).toEqual(new Set([true, false]));
});
