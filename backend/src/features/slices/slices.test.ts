/*
 * Tests joining, accepting, listing and editing slices by running GraphQL operations as different
 * people. Each test starts with `startWithOthers`, and the helpers after it each build one
 * operation on the sample slice. The outcomes depend on roles: ann directs the circle, ben owns
 * the private slice, cleo is a plain circle member and wes is outside the circle.
 */
import { expect, test } from 'vitest';
import type { Backend } from '../../server.ts';
import { addToCircle } from '../../data/circles.ts';
import { addSamplePerson } from '../../sample/people.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { someSlices } from './sample/someSlices.ts';

const start = backendStarter();
/**
 * Must equal the id that `addCircleWithSlice` gives its slice.
 */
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

const runMutation = ({ controls }: Backend, who: string, field: string) =>
  controls.runAs(who, `mutation { ${field} }`);
const joinSlice = (backend: Backend, who: string) =>
  runMutation(backend, who, `joinSlices(joinSlicesInput: { sliceId: "${sliceId}" }) { success }`);
const acceptRequest = (backend: Backend, who: string, id: string) =>
  runMutation(
    backend,
    who,
    `accept(acceptRequestInput: { sliceId: "${sliceId}", userRequestedToJoinID: "${id}" }) { edges { cursorId } }`,
  );
const updateSlice = (backend: Backend, who: string, payload: string) =>
  runMutation(
    backend,
    who,
    `updateSlice(updateSliceInput: { sliceId: "${sliceId}", payload: ${payload} }) { name rules private pendingJoinRequestsCount }`,
  );

/**
 * Returns what `who` sees, as "username ROLE" in the order of the response. `roles` is put into
 * the query without quotes, so it must hold enum names such as PENDING.
 */
async function listMembers({ controls }: Backend, who: string, roles: string) {
  const query = `{ slicesMembersConnection(
    slicesMembersConnectionInput: { sliceId: "${sliceId}", roles: [${roles}] }
    cursor: { id: "", limit: 10, dir: forward }
  ) { edges { node { role user { username } } } } }`;
  type MembersResponse = {
    slicesMembersConnection: { edges: { node: { role: string; user: { username: string } } }[] };
  };
  const { slicesMembersConnection } = await controls.runAs<MembersResponse>(who, query);
  return slicesMembersConnection.edges.map(({ node }) => `${node.user.username} ${node.role}`);
}

test('an accepted request to join a private slice adds the person once, also to its chat', async () => {
  const { backend, cleo } = await startWithOthers();
  await joinSlice(backend, 'cleo');
  // The repeated request must not add a second entry: ann's list below names cleo once.
  await joinSlice(backend, 'cleo');
  // While her request is pending, cleo is neither a participant nor a manager, so the private
  // slice's members stay hidden from her.
  await expect(listMembers(backend, 'cleo', '')).rejects.toThrow('PermissionDenied');
  expect(await listMembers(backend, 'ann', 'PENDING')).toEqual(['cleo PENDING']);
  // Asking to join doesn't entitle cleo to accept herself, since `accept` checks the right to
  // manage before it looks for the request.
  await expect(acceptRequest(backend, 'cleo', cleo)).rejects.toThrow('PermissionDenied');
  // Ben's call lets cleo in. Ann's call must succeed as well, because cleo is a participant by
  // then.
  for (const who of ['ben', 'ann']) await acceptRequest(backend, who, cleo);
  expect(await listMembers(backend, 'cleo', '')).toEqual(['ben OWNER', 'cleo MEMBER']);
  // As a plain member, cleo gets no requests added to her list, and the roles OWNER and MEMBER
  // don't pass the filter for PENDING.
  expect(await listMembers(backend, 'cleo', 'PENDING')).toEqual([]);
  const [chat] = [...backend.data.chats.values()].filter(({ name }) => name === 'slice name');
  // Leaving the chat must end the membership of the slice too, so that only ben remains.
  await runMutation(backend, 'cleo', `leaveChat(chatId: "${chat!.id}") { success }`);
  expect(await listMembers(backend, 'ann', '')).toEqual(['ben OWNER']);
});

test('joining a slice that has become public removes the pending request', async () => {
  const { backend } = await startWithOthers();
  await joinSlice(backend, 'cleo');
  await updateSlice(backend, 'ben', '{ private: false }');
  await joinSlice(backend, 'cleo');
  // Ben has to ask, because the count is 0 for anyone who may not manage the slice, and that would
  // hide a leftover request.
  expect(await updateSlice(backend, 'ben', '{ rules: "" }')).toMatchObject({
    updateSlice: { pendingJoinRequestsCount: 0 },
  });
});

test('only people who may join a slice can be added to its chat, and leaving the circle removes them from both chats', async () => {
  const { backend, cleo, wes, circle } = await startWithOthers();
  const { chatId } = circle;
  const [chat] = [...backend.data.chats.values()].filter(({ name }) => name === 'slice name');
  const addToSliceChat = (who: string, id: string) =>
    runMutation(backend, who, `addUserToChat(chatId: "${chat!.id}", userId: "${id}") { success }`);
  await expect(joinSlice(backend, 'wes')).rejects.toThrow('PermissionDenied');
  // Even the slice's owner can't add wes, who isn't in the circle.
  await expect(addToSliceChat('ben', wes)).rejects.toThrow('FailedPrecondition');
  await addToSliceChat('ben', cleo);
  // Ann is in the circle, so this refusal is about cleo's rights and not about the person she
  // adds.
  await expect(addToSliceChat('cleo', backend.controls.person('ann').id)).rejects.toThrow('PermissionDenied');
  // Only the circle is named here, yet cleo must disappear from the slice's chat as well as from
  // the circle's.
  await runMutation(
    backend,
    'cleo',
    `leaveCircles(joinCircleInput: { circleIds: ["${circle.id}"] }) { success }`,
  );
  expect([chat!.participants.has(cleo), backend.data.chats.get(chatId)!.participants.has(cleo)]).toEqual([
    false,
    false,
  ]);
});

test('the owner and the circle’s moderators can change a slice, and only the given values change', async () => {
  const { backend } = await startWithOthers();
  // Sets the rules first, so that ann's change of the name alone can show that they are kept.
  await updateSlice(backend, 'ben', '{ rules: "whisper" }');
  await expect(updateSlice(backend, 'cleo', '{ rules: "shout" }')).rejects.toThrow('PermissionDenied');
  expect(await updateSlice(backend, 'ann', '{ name: "quiet" }')).toMatchObject({
    updateSlice: { name: 'quiet', rules: 'whisper', private: true },
  });
  expect(await updateSlice(backend, 'ann', '{ rules: "" }')).toMatchObject({
    updateSlice: { name: 'quiet', rules: '' },
  });
  const createSlice = (name: string) =>
    `createSlice(createSliceInput: { payload: { name: "${name}", circleID: "${backend.controls.circle('random circle').id}" } }) { role membersCount }`;
  // "Quiet" differs from the new name "quiet" only in its capital letter, and still counts as
  // taken.
  await expect(runMutation(backend, 'cleo', createSlice('Quiet'))).rejects.toThrow('AlreadyExists');
  // A plain circle member may create a slice, and becomes its owner and its only member.
  expect(await runMutation(backend, 'cleo', createSlice('loud'))).toEqual({
    createSlice: { role: 'OWNER', membersCount: 1 },
  });
});
