import { expect, test } from 'vitest';
import { addTownPeople, personId } from '../../sample/people.ts';
import { outcome } from '../../testing/ask.ts';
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

async function nightSky() {
  const { controls, data } = await start({ scenario: someElection });
  const circle = controls.circle('night sky');
  const vote = (who: string, whom: string) =>
    controls.ask<{ voteForDirector: { success: boolean } }>(
      who,
      'mutation ($circleId: ID!, $userId: ID!) { voteForDirector(circleId: $circleId, userId: $userId) { success } }',
      { circleId: circle.id, userId: personId(whom) },
    );
  const give = (from: string, to: string, amount: number) =>
    controls.ask(
      from,
      `mutation { transferSeeds(transferInput: {
        circleId: "${circle.id}", recipientId: "${personId(to)}", seedsAmount: ${amount}
      }) { success } }`,
    );
  const governance = async (who: string) => {
    const { getGovernance } = await controls.ask<Governance>(
      who,
      `query ($circleId: ID!) { getGovernance(circleId: $circleId) {
        allVotes { ${candidate} } myVotes { ${candidate} }
      } }`,
      { circleId: circle.id },
    );
    const read = (votes: Vote[]) =>
      votes.map(({ candidate: { user, votesCount } }) => `${user.username} ${votesCount}`).join(', ');
    return { all: read(getGovernance.allVotes), mine: read(getGovernance.myVotes) };
  };
  const notified = () =>
    data.notifications
      .filter(({ action }) => action.startsWith('election'))
      .map(
        ({ action, receiverId, fromId }) =>
          `${data.people.get(receiverId)!.username}: ${action} ${data.people.get(fromId)!.username}`,
      );
  return { controls, data, circle, vote, give, governance, notified };
}

test('votes move with transferred seeds, and in a tie the previous leader still leads', async () => {
  const { vote, give, governance, notified } = await nightSky();
  const others = 'hana 500, yuki 200, ben 100';
  expect(await governance('ben')).toEqual({ all: `cleo 1200, kofi 1000, ${others}`, mine: 'cleo 1200' });
  // Ben votes for Cleo, and Hana for Kofi.
  await give('ben', 'hana', 95);
  expect(notified()).toEqual(['cleo: election_about_to_lose kofi']);
  await give('ben', 'hana', 5);
  expect((await governance('ben')).all).toBe(`cleo 1100, kofi 1100, ${others}`);
  await give('ben', 'hana', 100);
  expect(await governance('ben')).toEqual({ all: `kofi 1200, cleo 1000, ${others}`, mine: '' });
  expect(notified()).toEqual(['cleo: election_about_to_lose kofi', 'cleo: election_someone_passed kofi']);
  expect((await vote('ben', 'cleo')).voteForDirector.success).toBe(false);
});

test('votes by and for members who leave no longer count', async () => {
  const { controls, circle, vote, governance } = await nightSky();
  await vote('ann', 'hana');
  for (const name of ['kofi', 'yuki'])
    await controls.ask(
      name,
      `mutation { leaveCircles(joinCircleInput: { circleIds: ["${circle.id}"] }) { success } }`,
    );
  expect((await governance('ann')).all).toBe('hana 1500, cleo 1200, ben 100');
});

const standings = (id: string) => `{ getGovernance(circleId: "${id}") { allVotesTotal } }`;
const holders = (id: string) =>
  `{ getCircleById(getCircleByIdInput: { circleId: "${id}" }) { seedsConnection { edges { node { amountTotal } } } } }`;
const candidates = (id: string) =>
  `{ searchVoteCandidates(circleId: "${id}", search: "", cursor: { id: "", limit: 9, dir: forward }) {
    edges { cursorId } } }`;
const voteFor = (who: string) => (id: string) =>
  `mutation { voteForDirector(circleId: "${id}", userId: "${personId(who)}") { success } }`;

test.each([
  ['ben', 'PRIVATE', standings, 'done'],
  ['dario', 'OPENED', standings, 'done'],
  ['dario', 'PRIVATE', standings, 'PermissionDenied'],
  ['dario', 'OPENED', holders, 'done'],
  ['dario', 'PRIVATE', holders, 'PermissionDenied'],
  ['dario', 'OPENED', candidates, 'PermissionDenied'],
  ['dario', 'OPENED', voteFor('cleo'), 'PermissionDenied'],
  ['ben', 'OPENED', voteFor('dario'), 'NotFound'],
] as const)(
  'access for %s (ben is a member, dario isn’t) to the election of a circle that is %s',
  async (who, visibility, ask, expected) => {
    const { controls, data, circle } = await nightSky();
    addTownPeople(data, ['dario']);
    circle.seeds.set(personId('dario'), 10);
    circle.visibility = visibility;
    expect(await outcome(controls.ask(who, ask(circle.id)))).toBe(expected);
  },
);
