/*
 * Checks the onboarding queries on a backend that starts with the someInterests scenario. The
 * first test passes no token to getTags and getCirclesForTags, and feeds the ids from the one into
 * the other. The second changes follows and blocks directly in the data, then asks for
 * recommendations as ann.
 */
import { expect, test } from 'vitest';
import { sendRequest } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { someInterests } from './sample/someInterests.ts';

const start = backendStarter();

test('every gender gets interests, which lead only to circles that anybody may join', async () => {
  const backend = await start({ scenario: someInterests });
  const loadTags = async (gender: string) => {
    const { data } = await sendRequest(
      backend,
      'query ($gender: String!) { getTags(gender: $gender) { id name } }',
      {
        gender,
      },
    );
    return data!.getTags as { id: string; name: string }[];
  };
  // 'male' and 'female' get the shared interests plus their own, the other three values get the
  // whole table.
  for (const gender of ['male', 'female', 'binary', 'prefer-not-to-say', 'unknown'])
    expect((await loadTags(gender)).length).toBeGreaterThanOrEqual(3);

  // Photography and repairing both lead to this circle, so only its visibility can keep it out of
  // the result.
  const privateCircle = backend.controls.circle('film cameras');
  privateCircle.visibility = 'PRIVATE';
  const { data } = await sendRequest(
    backend,
    'query ($tagIDs: [ID!]!) { getCirclesForTags(tagIDs: $tagIDs) }',
    {
      tagIDs: (await loadTags('unknown')).map(({ id }) => id),
    },
  );
  expect(data!.getCirclesForTags).toContain(backend.controls.circle('street food').id);
  expect(data!.getCirclesForTags).not.toContain(privateCircle.id);
});

test('recommends neither oneself nor followed or blocked people', async () => {
  const backend = await start({ scenario: someInterests });
  const { controls, data } = backend;
  const [ann, ben, cleo] = ['ann', 'ben', 'cleo'].map((name) => controls.person(name).id) as [
    string,
    string,
    string,
  ];
  data.follows.set(ann, ben, true);
  // This block points at the viewer, the opposite direction to the follow above.
  data.blocks.set(cleo, ann, true);
  const response = await controls.runAs(
    'ann',
    `{ getRecommendedUsers(input: { kind: FollowDuringOnboardingStep2, cursor: { id: "", limit: 99, dir: forward } }) {
      edges { node { id } } } }`,
  );
  const { edges } = (response as { getRecommendedUsers: { edges: { node: { id: string } }[] } })
    .getRecommendedUsers;
  const ids = edges.map(({ node }) => node.id);
  // Without this check, an empty result would pass the loop below.
  expect(ids.length).toBeGreaterThan(1);
  for (const id of [ann, ben, cleo]) expect(ids).not.toContain(id);
});
