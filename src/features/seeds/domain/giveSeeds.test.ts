// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate, resetLocator } from '../../../dependency_injection/locator';
import { refreshMyProfile } from '../../profiles/domain/loadUser';
import { MySeeds } from './MySeeds';
import { giveSeeds } from './giveSeeds';

// As at a back end that doesn't know it.
vi.mock('../../../core/graphql/newRequestId', () => ({ newRequestId: () => '' }));

const { controls } = backend;
const circle = controls.circle('street food');
const [ann, ben] = [controls.person('ann').id, controls.person('ben').id];

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  localStorage.clear();
  circle.seeds.clear();
  circle.seeds.set(ann, 1500);
  await startAnew();
});

async function startAnew() {
  resetLocator();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
}

/** Ann gives Ben 500, having seen so many in the list. */
const give = async (seen = 1500) => {
  const amounts = { amountAvailable: seen, amountLocked: 0, amountTotal: seen };
  const chosen = { circle: { ...circle, membersCount: 2 }, ...amounts };
  const answer = await giveSeeds(chosen, 500, ben);
  return 'value' in answer ? 'given' : 'failed';
};
const got = () => circle.seeds.get(ben) ?? 0;

test('a gift counts once while its giver still sees the old number, and again once they see the new one', async () => {
  const held = controls.next('transferSeeds', { hold: true });
  const both = [give(), give()];
  await held.arrived;
  held.release();
  expect(await Promise.all(both)).toEqual(['given', 'given']);
  expect([await give(), got()]).toEqual(['given', 500]);
  expect([await give(1000), got()]).toEqual(['given', 1000]);
});

test('whoever has been told of a gift can give as much again right away', async () => {
  const seeds = locate(MySeeds);
  await seeds.loadMore();
  const seen = () => seeds.state.value.list.items[0]!.amountTotal;
  expect([await give(seen()), await give(seen()), got()]).toEqual(['given', 'given', 1000]);
});

test.each([
  ['has arrived', { loseAnswer: true } as const, 500],
  ['got lost as well', { status: 500 } as const, 0],
])('without an answer to a gift that %s, none goes out before that is known', async (_, lost, arrived) => {
  controls.next('transferSeeds', lost);
  controls.next('getGovernance', {});
  controls.next('getGovernance', { refuse: 'Internal', times: 2 });
  expect([await give(), await give(), got()]).toEqual(['failed', 'failed', arrived]);
  await startAnew();
  expect([await give(), got()]).toEqual(['given', 500]);
});

test('what was refused moves nothing, and can be tried again', async () => {
  controls.next('transferSeeds', { refuse: 'Internal' });
  expect([await give(), await give(), got()]).toEqual(['failed', 'given', 500]);
});
