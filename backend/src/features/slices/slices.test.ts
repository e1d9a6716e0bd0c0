import { expect, test } from 'vitest';
import type { Backend } from '../../server.ts';
import { addToCircle } from '../../data/circles.ts';
import { addSamplePerson } from '../../sample/people.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { someSlices } from './sample/someSlices.ts';

const start = backendStarter();
const sliceId = 'sliceId';

/** Cleo is in the circle, Wes isn't. */
async function startWithOthers() {
  const backend = await start({ scenario: someSlices });
  const { controls, data } = backend;
  const [cleo, wes] = ['cleo', 'wes'].map((name) => addSamplePerson(data, name).id) as [string, string];
  const circle = controls.circle('random circle');
  addToCircle(data, circle, cleo, { role: 'MEMBER', joinedAt: data.now() });
  return { backend, circle, cleo, wes };
}

const change = ({ controls }: Backend, who: string, what: string) =>
  controls.ask(who, `mutation { ${what} }`);
const join = (backend: Backend, who: string) =>
  change(backend, who, `joinSlices(joinSlicesInput: { sliceId: "${sliceId}" }) { success }`);
const accept = (backend: Backend, who: string, id: string) =>
  change(
    backend,
    who,
    `accept(acceptRequestInput: { sliceId: "${sliceId}", userRequestedToJoinID: "${id}" }) { edges { cursorId } }`,
  );
const update = (backend: Backend, who: string, payload: string) =>
  change(
    backend,
    who,
    `updateSlice(updateSliceInput: { sliceId: "${sliceId}", payload: ${payload} }) { name rules private pendingJoinRequestsCount }`,
  );

async function people({ controls }: Backend, who: string, roles: string) {
  const query = `{ slicesMembersConnection(
    slicesMembersConnectionInput: { sliceId: "${sliceId}", roles: [${roles}] }
    cursor: { id: "", limit: 10, dir: forward }
  ) { edges { node { role user { username } } } } }`;
  type Answer = {
    slicesMembersConnection: { edges: { node: { role: string; user: { username: string } } }[] };
  };
  const { slicesMembersConnection } = await controls.ask<Answer>(who, query);
  return slicesMembersConnection.edges.map(({ node }) => `${node.user.username} ${node.role}`);
}

test('an accepted request to join a private slice adds the person once, also to its chat', async () => {
  const { backend, cleo } = await startWithOthers();
  await join(backend, 'cleo');
  await join(backend, 'cleo');
  await expect(people(backend, 'cleo', '')).rejects.toThrow('PermissionDenied');
  expect(await people(backend, 'ann', 'PENDING')).toEqual(['cleo PENDING']);
  await expect(accept(backend, 'cleo', cleo)).rejects.toThrow('PermissionDenied');
  for (const who of ['ben', 'ann']) await accept(backend, who, cleo);
  expect(await people(backend, 'cleo', '')).toEqual(['ben OWNER', 'cleo MEMBER']);
  expect(await people(backend, 'cleo', 'PENDING')).toEqual([]);
  const [chat] = [...backend.data.chats.values()].filter(({ name }) => name === 'slice name');
  await change(backend, 'cleo', `leaveChat(chatId: "${chat!.id}") { success }`);
  expect(await people(backend, 'ann', '')).toEqual(['ben OWNER']);
});

test('joining a slice that has become public removes the pending request', async () => {
  const { backend } = await startWithOthers();
  await join(backend, 'cleo');
  await update(backend, 'ben', '{ private: false }');
  await join(backend, 'cleo');
  expect(await update(backend, 'ben', '{ rules: "" }')).toMatchObject({
    updateSlice: { pendingJoinRequestsCount: 0 },
  });
});

test('only people who may join a slice can be added to its chat, and leaving the circle removes them from both chats', async () => {
  const { backend, cleo, wes, circle } = await startWithOthers();
  const { chatId } = circle;
  const [chat] = [...backend.data.chats.values()].filter(({ name }) => name === 'slice name');
  const add = (who: string, id: string) =>
    change(backend, who, `addUserToChat(chatId: "${chat!.id}", userId: "${id}") { success }`);
  await expect(join(backend, 'wes')).rejects.toThrow('PermissionDenied');
  await expect(add('ben', wes)).rejects.toThrow('FailedPrecondition');
  await add('ben', cleo);
  await expect(add('cleo', backend.controls.person('ann').id)).rejects.toThrow('PermissionDenied');
  await change(backend, 'cleo', `leaveCircles(joinCircleInput: { circleIds: ["${circle.id}"] }) { success }`);
  expect([chat!.participants.has(cleo), backend.data.chats.get(chatId)!.participants.has(cleo)]).toEqual([
    false,
    false,
  ]);
});

test('the owner and the circle’s moderators can change a slice, and only the given values change', async () => {
  const { backend } = await startWithOthers();
  await update(backend, 'ben', '{ rules: "whisper" }');
  await expect(update(backend, 'cleo', '{ rules: "shout" }')).rejects.toThrow('PermissionDenied');
  expect(await update(backend, 'ann', '{ name: "quiet" }')).toMatchObject({
    updateSlice: { name: 'quiet', rules: 'whisper', private: true },
  });
  expect(await update(backend, 'ann', '{ rules: "" }')).toMatchObject({
    updateSlice: { name: 'quiet', rules: '' },
  });
  const second = (name: string) =>
    `createSlice(createSliceInput: { payload: { name: "${name}", circleID: "${backend.controls.circle('random circle').id}" } }) { role membersCount }`;
  await expect(change(backend, 'cleo', second('Quiet'))).rejects.toThrow('AlreadyExists');
  expect(await change(backend, 'cleo', second('loud'))).toEqual({
    createSlice: { role: 'OWNER', membersCount: 1 },
  });
});
