/*
 * Tests pods through the API, from adding them to a circle to opening their page with a token.
 * Each test starts a backend with the somePods scenario, in which ann manages "street food" and
 * ben is a plain member. The ids of the sample pods are computed from their names, so no test has
 * to look them up first.
 */
import { expect, test } from 'vitest';
import { addCircle } from '../../data/circles.ts';
import type { Backend } from '../../server.ts';
import { sendRequest, errorCodeOf, outcomeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { podId } from './sample/samplePods.ts';
import { somePods } from './sample/somePods.ts';

const start = backendStarter();
const startWithPods = () => start({ scenario: somePods });
/**
 * The soup pod runs in "street food" from the start, because it is in the first two rows of the
 * sample table. The mural is in the fourth, so it can still be added.
 */
const [soup, mural] = [podId('soup roulette'), podId('pixel mural')];

async function recommendCircles({ controls }: Backend, who: string, kind: string, appId: string) {
  const { getRecommendedCircles: recommended } = await controls.runAs<{
    getRecommendedCircles: { edges: { node: { name: string } }[] };
  }>(
    who,
    `{ getRecommendedCircles(input: { kind: ${kind}, context: { appId: "${appId}" } }) { edges { node { name } } } }`,
  );
  return recommended.edges.map(({ node }) => node.name);
}

test('only people who manage a circle can add a pod to it, and every member can launch it', async () => {
  const backend = await startWithPods();
  const food = backend.controls.circle('street food').id;
  const addMural = (who: string) =>
    outcomeOf(
      backend.controls.runAs(
        who,
        `mutation { enableApp(input: { appId: "${mural}", circleId: "${food}" }) { success } }`,
      ),
    );
  // The order matters for the expectations below: what ann can add the pod to, what ben can add it
  // to, and where ben can launch it.
  const listRecommendations = async () => [
    await recommendCircles(backend, 'ann', 'EnablingPod', mural),
    await recommendCircles(backend, 'ben', 'EnablingPod', mural),
    await recommendCircles(backend, 'ben', 'LaunchingPod', mural),
  ];
  expect(await listRecommendations()).toEqual([['street food'], [], []]);
  expect(await addMural('ben')).toBe('PermissionDenied');
  expect(await addMural('ann')).toBe('done');
  // Once the pod runs in the circle, ann has nowhere left to add it, and ben can launch it without
  // managing anything.
  expect(await listRecommendations()).toEqual([[], [], ['street food']]);
});

test('a vote counts once', async () => {
  const { controls } = await startWithPods();
  // Only one sample pod has a name that begins with "soup", hence the lists with a single number.
  const countVotes = async () => {
    const { searchApps } = await controls.runAs<{
      searchApps: { edges: { node: { counters: { upvotes: number } } }[] };
    }>(
      'ann',
      '{ searchApps(search: { nameStartsWith: "Soup", orderBy: ByScore }) { edges { node { counters { upvotes } } } } }',
    );
    return searchApps.edges.map(({ node }) => node.counters.upvotes);
  };
  const runMutation = (field: string) =>
    controls.runAs('ann', `mutation { ${field}(appID: "${soup}") { success } }`);
  await runMutation('upvoteApp');
  await runMutation('upvoteApp');
  // The sample data has 999 anonymous votes, and the two upvotes by ann share one entry: 999 + 1 =
  // 1000.
  expect(await countVotes()).toEqual([1000]);
  await runMutation('unupvoteApp');
  expect(await countVotes()).toEqual([999]);
});

test('a pod can read the user and the circle from its token, which is valid for nothing else', async () => {
  const backend = await startWithPods();
  const { controls, data, url } = backend;
  const { generateUserScopedAppToken: podToken } = await controls.runAs<{
    generateUserScopedAppToken: { jwtToken: string };
  }>('ben', `mutation { generateUserScopedAppToken(appID: "${soup}") { jwtToken } }`);
  const openPod = async (circleId: string, token = podToken.jwtToken) => {
    // URLSearchParams encodes the token a second time, as the page expects: it decodes once more
    // after reading the parameter.
    const params = new URLSearchParams({ token: encodeURIComponent(`Bearer ${token}`), circleId });
    return (await fetch(`${url}/pods/start?${params}`)).text();
  };
  const food = controls.circle('street food').id;
  const greeting = await openPod(food);
  expect(greeting).toContain('Hello, ben!');
  expect(greeting).toContain('street food');
  // The pod doesn't run in this new circle, so even a valid token must not reveal any names.
  const otherCircleId = addCircle(data, { name: 'other circle' }).id;
  // The second page gets an ordinary access token, which lacks the use 'pod' that the page
  // demands.
  for (const page of [await openPod(otherCircleId), await openPod(food, controls.signIn('ben').accessToken)])
    expect(page).not.toMatch(/ben|food|other circle/);
  // The reverse also has to fail: a pod token must not work as a sign-in for the API.
  expect(
    errorCodeOf(await sendRequest(backend, '{ getAppTags(ids: []) { id } }', {}, podToken.jwtToken)),
  ).toBe('Unauthenticated');
});
