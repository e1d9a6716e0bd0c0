import { expect, test } from 'vitest';
import { addCircle } from '../../data/circles.ts';
import type { Backend } from '../../server.ts';
import { ask, codeOf, outcome } from '../../testing/ask.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { podId } from './sample/samplePods.ts';
import { somePods } from './sample/somePods.ts';

const start = backendStarter();
const startWithPods = () => start({ scenario: somePods });
const [soup, mural] = [podId('soup roulette'), podId('pixel mural')];

async function circlesFor({ controls }: Backend, who: string, kind: string, appId: string) {
  const { getRecommendedCircles: found } = await controls.ask<{
    getRecommendedCircles: { edges: { node: { name: string } }[] };
  }>(
    who,
    `{ getRecommendedCircles(input: { kind: ${kind}, context: { appId: "${appId}" } }) { edges { node { name } } } }`,
  );
  return found.edges.map(({ node }) => node.name);
}

test('only people who manage a circle can add a pod to it, and every member can launch it', async () => {
  const backend = await startWithPods();
  const food = backend.controls.circle('street food').id;
  const add = (who: string) =>
    outcome(
      backend.controls.ask(
        who,
        `mutation { enableApp(input: { appId: "${mural}", circleId: "${food}" }) { success } }`,
      ),
    );
  const offered = async () => [
    await circlesFor(backend, 'ann', 'EnablingPod', mural),
    await circlesFor(backend, 'ben', 'EnablingPod', mural),
    await circlesFor(backend, 'ben', 'LaunchingPod', mural),
  ];
  expect(await offered()).toEqual([['street food'], [], []]);
  expect(await add('ben')).toBe('PermissionDenied');
  expect(await add('ann')).toBe('done');
  expect(await offered()).toEqual([[], [], ['street food']]);
});

test('a vote counts once', async () => {
  const { controls } = await startWithPods();
  const votes = async () => {
    const { searchApps } = await controls.ask<{
      searchApps: { edges: { node: { counters: { upvotes: number } } }[] };
    }>(
      'ann',
      '{ searchApps(search: { nameStartsWith: "Soup", orderBy: ByScore }) { edges { node { counters { upvotes } } } } }',
    );
    return searchApps.edges.map(({ node }) => node.counters.upvotes);
  };
  const tap = (field: string) => controls.ask('ann', `mutation { ${field}(appID: "${soup}") { success } }`);
  await tap('upvoteApp');
  await tap('upvoteApp');
  expect(await votes()).toEqual([1000]);
  await tap('unupvoteApp');
  expect(await votes()).toEqual([999]);
});

test('a pod can read the user and the circle from its token, which is valid for nothing else', async () => {
  const backend = await startWithPods();
  const { controls, data, url } = backend;
  const { generateUserScopedAppToken: made } = await controls.ask<{
    generateUserScopedAppToken: { jwtToken: string };
  }>('ben', `mutation { generateUserScopedAppToken(appID: "${soup}") { jwtToken } }`);
  const open = async (circleId: string, token = made.jwtToken) => {
    const params = new URLSearchParams({ token: encodeURIComponent(`Bearer ${token}`), circleId });
    return (await fetch(`${url}/pods/start?${params}`)).text();
  };
  const food = controls.circle('street food').id;
  const greeting = await open(food);
  expect(greeting).toContain('Hello, ben!');
  expect(greeting).toContain('street food');
  const other = addCircle(data, { name: 'other circle' }).id;
  for (const page of [await open(other), await open(food, controls.signIn('ben').accessToken)])
    expect(page).not.toMatch(/ben|food|other circle/);
  expect(codeOf(await ask(backend, '{ getAppTags(ids: []) { id } }', {}, made.jwtToken))).toBe(
    'Unauthenticated',
  );
});
