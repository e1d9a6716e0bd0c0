/*
 * Tests elections through GraphQL requests against a started backend, from the votes of "night
 * sky" to the notifications they cause. `startWithElection` loads the scenario and returns helpers
 * that act as a given person, so the tests read as a sequence of votes, transfers and expected
 * standings. The helpers flatten responses into short strings such as "cleo 1200", which makes
 * order and counts comparable in one assertion. The last test checks who may read the election and
 * who may vote in it.
 */
import { expect, test } from 'vitest';
import { addTownPeople, personId } from '../../sample/people.ts';
import { outcomeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { someElection } from './sample/someElection.ts';

const start = backendStarter();

interface Governance {
  getGovernance: { allVotes: Vote[]; myVotes: Vote[] };
}
interface Vote {
  candidate: { user: { username: string }; votesCount: number };
}

const candidate = 'candidate { user { username } votesCount }';

async function startWithElection() {
  const { controls, data } = await start({ scenario: someElection });
  const circle = controls.circle('night sky');
  const vote = (who: string, candidate: string) =>
    controls.runAs<{ voteForDirector: { success: boolean } }>(
      who,
      'mutation ($circleId: ID!, $userId: ID!) { voteForDirector(circleId: $circleId, userId: $userId) { success } }',
      { circleId: circle.id, userId: personId(candidate) },
    );
  const transferSeeds = (from: string, to: string, amount: number) =>
    controls.runAs(
      from,
      `mutation { transferSeeds(transferInput: {
        circleId: "${circle.id}", recipientId: "${personId(to)}", seedsAmount: ${amount}
      }) { success } }`,
    );
  // The number next to a name is the candidate's total, also in `mine`: Ben holds 200 seeds, but
  // his own vote reads "cleo 1200".
  const getVotes = async (who: string) => {
    const { getGovernance } = await controls.runAs<Governance>(
      who,
      `query ($circleId: ID!) { getGovernance(circleId: $circleId) {
        allVotes { ${candidate} } myVotes { ${candidate} }
      } }`,
      { circleId: circle.id },
    );
    const describeVotes = (votes: Vote[]) =>
      votes.map(({ candidate: { user, votesCount } }) => `${user.username} ${votesCount}`).join(', ');
    return { all: describeVotes(getGovernance.allVotes), mine: describeVotes(getGovernance.myVotes) };
  };
  // Leaves out notifications that aren't about elections, and writes the rest as "receiver: action
  // sender".
  const listElectionNotifications = () =>
    data.notifications
      .filter(({ action }) => action.startsWith('election'))
      .map(
        ({ action, receiverId, fromId }) =>
          `${data.people.get(receiverId)!.username}: ${action} ${data.people.get(fromId)!.username}`,
      );
  return { controls, data, circle, vote, transferSeeds, getVotes, listElectionNotifications };
}

test('votes move with transferred seeds, and in a tie the previous leader still leads', async () => {
  const { vote, transferSeeds, getVotes, listElectionNotifications } = await startWithElection();
  // These three counts stay the same throughout, because neither Ben's nor Hana's seeds count for
  // them.
  const others = 'hana 500, yuki 200, ben 100';
  expect(await getVotes('ben')).toEqual({ all: `cleo 1200, kofi 1000, ${others}`, mine: 'cleo 1200' });
  // Ben votes for Cleo, and Hana for Kofi.
  await transferSeeds('ben', 'hana', 95);
  // Cleo has 1,105 votes and Kofi 1,095 now, so the margin fell from 200 to exactly 10, which
  // already counts as close.
  expect(listElectionNotifications()).toEqual(['cleo: election_about_to_lose kofi']);
  await transferSeeds('ben', 'hana', 5);
  // Both have 1,100. Cleo stays first because she led in the previous ranking, and sorting keeps
  // that order for equal counts.
  expect((await getVotes('ben')).all).toBe(`cleo 1100, kofi 1100, ${others}`);
  await transferSeeds('ben', 'hana', 100);
  // Ben has given away all of his 200 seeds. His choice no longer counts, so Cleo is left with her
  // own 1,000.
  expect(await getVotes('ben')).toEqual({ all: `kofi 1200, cleo 1000, ${others}`, mine: '' });
  expect(listElectionNotifications()).toEqual([
    'cleo: election_about_to_lose kofi',
    'cleo: election_someone_passed kofi',
  ]);
  // Without seeds, voting is answered with `success: false` instead of an error.
  expect((await vote('ben', 'cleo')).voteForDirector.success).toBe(false);
});

// Ann's 1,500 seeds first raise Hana to 2,000. When Yuki leaves, Hana loses his 500, and Priya's
// vote for him stops counting. When Kofi leaves, his own vote and Hana's vote for him are dropped
// too.
test('votes by and for members who leave no longer count', async () => {
  const { controls, circle, vote, getVotes } = await startWithElection();
  await vote('ann', 'hana');
  for (const name of ['kofi', 'yuki'])
    await controls.runAs(
      name,
      `mutation { leaveCircles(joinCircleInput: { circleIds: ["${circle.id}"] }) { success } }`,
    );
  expect((await getVotes('ann')).all).toBe('hana 1500, cleo 1200, ben 100');
});

const standingsQuery = (id: string) => `{ getGovernance(circleId: "${id}") { allVotesTotal } }`;
const seedHoldersQuery = (id: string) =>
  `{ getCircleById(getCircleByIdInput: { circleId: "${id}" }) { seedsConnection { edges { node { amountTotal } } } } }`;
const candidatesQuery = (id: string) =>
  `{ searchVoteCandidates(circleId: "${id}", search: "", cursor: { id: "", limit: 9, dir: forward }) {
    edges { cursorId } } }`;
/**
 * Takes the candidate first and the circle ID later, so that a table row can fix the candidate
 * before the circle has been created.
 */
const createVoteMutation = (who: string) => (id: string) =>
  `mutation { voteForDirector(circleId: "${id}", userId: "${personId(who)}") { success } }`;

// Each row has the person, the visibility, a function that builds the operation, and the expected
// outcome. Reading the standings and seed holders of an open circle needs no membership, while
// searching candidates and voting do.
test.each([
  ['ben', 'PRIVATE', standingsQuery, 'done'],
  ['dario', 'OPENED', standingsQuery, 'done'],
  ['dario', 'PRIVATE', standingsQuery, 'PermissionDenied'],
  ['dario', 'OPENED', seedHoldersQuery, 'done'],
  ['dario', 'PRIVATE', seedHoldersQuery, 'PermissionDenied'],
  ['dario', 'OPENED', candidatesQuery, 'PermissionDenied'],
  ['dario', 'OPENED', createVoteMutation('cleo'), 'PermissionDenied'],
  ['ben', 'OPENED', createVoteMutation('dario'), 'NotFound'],
] as const)(
  'access for %s (ben is a member, dario isn’t) to the election of a circle that is %s',
  async (who, visibility, createOperation, expected) => {
    const { controls, data, circle } = await startWithElection();
    addTownPeople(data, ['dario']);
    // Gives Dario seeds without making him a member, so the refusals can't be explained by a lack
    // of seeds.
    circle.seeds.set(personId('dario'), 10);
    circle.visibility = visibility;
    expect(await outcomeOf(controls.runAs(who, createOperation(circle.id)))).toBe(expected);
  },
);
