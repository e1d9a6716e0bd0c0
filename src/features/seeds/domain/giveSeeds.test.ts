// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate, resetLocator } from '../../../dependency_injection/locator';
import { refreshMyProfile } from '../../profiles/domain/loadUser';
import { MySeeds } from './MySeeds';
import { giveSeeds } from './giveSeeds';

// Simulates a back end that doesn't support request ids.
vi.mock('../../../core/graphql/newRequestId', () => ({ newRequestId: () => '' }));

const { controls } = backend;
const circle = controls.circle('street food');
const [ann, ben] = [controls.person('ann').id, controls.person('ben').id];

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  localStorage.clear();
  circle.seeds.clear();
  circle.seeds.set(ann, 1500);
  await restartApp();
});

async function restartApp() {
  resetLocator();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
}

/** Ann gives Ben 500 seeds. `shownSeeds` is the number in her list when she starts. */
const give = async (shownSeeds = 1500) => {
  const amounts = { amountAvailable: shownSeeds, amountLocked: 0, amountTotal: shownSeeds };
  const holding = { circle: { ...circle, membersCount: 2 }, ...amounts };
  const result = await giveSeeds(holding, 500, ben);
  return 'value' in result ? 'given' : 'failed';
};
const getReceivedSeeds = () => circle.seeds.get(ben) ?? 0;

test('repeating a gift is a retry if the user saw the old number of seeds, and a new gift otherwise', async () => {
  const heldRequest = controls.planResponse('transferSeeds', { hold: true });
  const gifts = [give(), give()];
  await heldRequest.arrived;
  heldRequest.release();
  expect(await Promise.all(gifts)).toEqual(['given', 'given']);
  expect([await give(), getReceivedSeeds()]).toEqual(['given', 500]);
  expect([await give(1000), getReceivedSeeds()]).toEqual(['given', 1000]);
});

test('after a successful gift, the same amount can be given again at once', async () => {
  const seeds = locate(MySeeds);
  await seeds.loadMore();
  const getShownSeeds = () => seeds.state.value.list.items[0]!.amountTotal;
  expect([await give(getShownSeeds()), await give(getShownSeeds()), getReceivedSeeds()]).toEqual([
    'given',
    'given',
    1000,
  ]);
});

test.each([
  ['response', { loseResponse: true } as const, 500],
  ['request', { status: 500 } as const, 0],
])(
  'after a lost %s, the gift isn’t sent again until its outcome is known',
  async (_, plannedResponse, expectedSeeds) => {
    controls.planResponse('transferSeeds', plannedResponse);
    controls.planResponse('getGovernance', {});
    controls.planResponse('getGovernance', { refuse: 'Internal', times: 2 });
    expect([await give(), await give(), getReceivedSeeds()]).toEqual(['failed', 'failed', expectedSeeds]);
    await restartApp();
    expect([await give(), getReceivedSeeds()]).toEqual(['given', 500]);
  },
);

test('a refused gift transfers no seeds and can be retried', async () => {
  controls.planResponse('transferSeeds', { refuse: 'Internal' });
  expect([await give(), await give(), getReceivedSeeds()]).toEqual(['failed', 'given', 500]);
});
