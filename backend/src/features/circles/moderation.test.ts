/*
 * Exercises a moderator's tools on a single circle by sending GraphQL mutations as different
 * people. Every test gets its own backend from startWithCabin, filled with the `circleToModerate`
 * sample. Its runMutation helper turns an answer into 'done' or the name of a refusal, and the
 * tests compare these strings. Where an answer is not enough, they look into the backend's data,
 * for example to see that content was deleted. Later steps use what earlier ones changed.
 */
import { expect, test } from 'vitest';
import { outcomeOf, toGraphQLLiteral } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { circleToModerate } from './sample/circleToModerate.ts';

const start = backendStarter();

/** Starts with `circleToModerate`, and returns helpers for moderating the circle that Ann directs. */
async function startWithCabin() {
  const backend = await start({ scenario: circleToModerate });
  const { controls } = backend;
  const circle = controls.circle('the lindqvist cabin');
  // Replaces the first `$input` in the mutation with a literal that holds the circle's id and the
  // given fields. A field in the input would win over the added id, since it is spread last.
  const runMutation = (who: string, mutation: string, input: object) =>
    outcomeOf(
      controls.runAs(
        who,
        `mutation { ${mutation.replace('$input', toGraphQLLiteral({ circleId: circle.id, ...input }))} }`,
      ),
    );
  const idOf = (username: string) => controls.person(username).id;
  return { ...backend, circle, runMutation, idOf };
}

/**
 * Holds all the rights that a new role is sent with. Managing rights start as false, so that a
 * test grants exactly those it names.
 */
const rights = {
  ...{ canPost: true, canSendMsg: true, canEmbedLinks: true, canAttachFiles: true },
  ...{ canManageUsers: false, canManagePosts: false, canManageRoles: false, canManageCircle: false },
  ...{ canManageMessages: false, canManageReports: false, canManageComments: false },
};
const helper = { name: 'helper', color: 'teal', emoji: '🧹', ...rights };

test('people can create and assign only roles whose rights they have themselves', async () => {
  const { circle, runMutation, idOf } = await startWithCabin();
  // The changes are spread last, so they override both the helper's name and its rights.
  const createRole = (who: string, changes = {}) =>
    runMutation(who, 'createCircleCustomRole(createCircleCustomRoleInput: $input) { roleId }', {
      ...helper,
      ...changes,
    });
  const assignRole = (who: string, name: string, to: string) => {
    // Reads the id from the circle at the time of the call. A role that was not created yet would
    // make this line throw.
    const { roleId } = circle.customRoles.find((role) => role.name === name)!;
    const input = { roleId, userId: idOf(to) };
    return runMutation(
      who,
      'addCustomRoleToUserInCircle(addCustomRoleToUserInCircleInput: $input) { success }',
      input,
    );
  };
  expect(await createRole('ben')).toBe('PermissionDenied');
  // Ben gets this role two steps later. It is what turns his refusal above into 'done' below, and
  // it also sets the limit of what he can hand out.
  expect(await createRole('ann', { name: 'boss', canManageRoles: true, canManageUsers: true })).toBe('done');
  expect(await createRole('ann', { name: 'cook', canManageComments: true })).toBe('done');
  expect(await assignRole('ann', 'boss', 'ben')).toBe('done');
  // The helper role includes canSendMsg. Ben must be able to pass that right on even while the
  // circle's chat is switched off.
  circle.disabledOptions.add('Chatting');
  expect(await createRole('ben')).toBe('done');
  // The right to manage roles is not enough: Ben lacks canManageCircle, so he cannot put it in a
  // role.
  expect(await createRole('ben', { canManageCircle: true })).toBe('PermissionDenied');
  // Assigning follows the same rule as creating. The helper role has nothing beyond Ben's rights,
  // but the cook role adds canManageComments.
  expect([await assignRole('ben', 'helper', 'wes'), await assignRole('ben', 'cook', 'wes')]).toEqual([
    'done',
    'PermissionDenied',
  ]);
  // Ann assigned roles without trouble above, so what fails here is finding Cleo, not permission.
  expect(await assignRole('ann', 'cook', 'cleo')).toBe('NotFound');

  const roleToDelete = { roleId: circle.customRoles.find(({ name }) => name === 'boss')!.roleId };
  // The request starts here but is awaited in the expectation below, ahead of Ben's next attempt.
  const deletion = runMutation(
    'ann',
    'deleteCircleCustomRole(deleteCircleCustomRoleInput: $input) { success }',
    roleToDelete,
  );
  // Deleting the role also takes its rights from Ben, who held it, so he is back to the refusal he
  // began with.
  expect([await deletion, await createRole('ben')]).toEqual(['done', 'PermissionDenied']);
});

test('a ban removes a person from the circle and its chat until it is lifted or has expired', async () => {
  const { controls, circle, runMutation, idOf } = await startWithCabin();
  // The field can be swapped for unbanUserInCircle, which accepts the same input type.
  const ban = (who: string, whom: string, field = 'banUserInCircle') =>
    runMutation(who, `${field}(banUserInput: $input) { userId }`, { userId: idOf(whom) });
  const join = (who: string) =>
    outcomeOf(
      controls.runAs(
        who,
        `mutation { joinCircles(joinCircleInput: { circleIds: ["${circle.id}"] }) { success } }`,
      ),
    );
  // Two separate rules: banning takes a right that Ben does not have, and nobody gets to ban
  // themselves, as Ann's attempt shows.
  expect([await ban('ben', 'wes'), await ban('ann', 'ann')]).toEqual([
    'PermissionDenied',
    'PermissionDenied',
  ]);
  expect(await ban('ann', 'ben')).toBe('done');
  expect(await outcomeOf(controls.sendMessage('ben', circle.chatId, 'hello?'))).not.toBe('done');
  // Ben was banned just now, Noor already by the sample. Neither can get around it by joining
  // again.
  expect([await join('ben'), await join('noor')]).toEqual(['PermissionDenied', 'PermissionDenied']);
  expect(await ban('ann', 'ben', 'unbanUserInCircle')).toBe('done');
  // Moves the backend's clock by 51 × 3600 = 183,600 seconds. That is long enough for Noor's ban
  // to expire and too short for Pavel's.
  controls.skipTime(51 * 3600);
  expect([await join('ben'), await join('noor'), await join('pavel')]).toEqual([
    'done',
    'done',
    'PermissionDenied',
  ]);
});

test('blacklisted words ignore case, and pagination continues after a removed word', async () => {
  const { controls, circle, runMutation } = await startWithCabin();
  const changeWords = (who: string, field: string, words: string[]) =>
    runMutation(
      who,
      field === 'add'
        ? 'addCustomBLWords(addCustomBLWordsInput: $input) { success }'
        : 'removeCustomBLWords(removeCustomBLWordInput: $input) { success }',
      { words },
    );
  expect(await changeWords('ben', 'add', ['spam'])).toBe('PermissionDenied');
  // Entries are trimmed and compared without case, so "Spam" and " spam " become one word. The
  // blank one adds nothing to the lists read below.
  expect(await changeWords('ann', 'add', ['Spam', ' spam ', 'scam', ''])).toBe('done');
  // The cursor goes in as a GraphQL variable, and its id is the word itself. An empty id reads
  // from the start.
  const listWords = async (id: string, limit: number) => {
    const query = `query ($cursor: CursorInput!) { blwConnection(cursor: $cursor, blwConnectionInput: { circleId: "${circle.id}" }) { edges { word } } }`;
    const response = await controls.runAs<{ blwConnection: { edges: { word: string }[] } }>('ann', query, {
      cursor: { id, limit, dir: 'forward' },
    });
    return response.blwConnection.edges.map(({ word }) => word);
  };
  expect(await listWords('', 2)).toEqual(['jackpot', 'scam']);
  expect(await changeWords('ann', 'remove', ['SCAM'])).toBe('done');
  // "scam" no longer exists, yet it still marks a position: the words that sort after it are
  // returned, and "spam" appears just once.
  expect(await listWords('scam', 5)).toEqual(['spam', 'timeshare']);
});

test('resolving a report keeps the content, or deletes it and also resolves all other reports of it', async () => {
  const { controls, data, circle, runMutation } = await startWithCabin();
  interface ReportsResponse {
    circleReportsConnection: {
      edges: { node: { reportId: string; reportType: string; anyId: string; moderator: object | null } }[];
    };
  }
  const listReports = async (who: string, filterBy: string) => {
    const response = await controls.runAs<ReportsResponse>(
      who,
      `{ circleReportsConnection(circleReportsConnectionInput: {
           circleId: "${circle.id}", filterBy: ${filterBy}, cursor: { id: "", limit: 9, dir: forward }
         }) { edges { node { reportId reportType anyId contentAuthor { username } moderator { username } } } } }`,
    );
    return response.circleReportsConnection.edges.map(({ node }) => node);
  };
  const resolve = (who: string, reportId: string, fullFill: boolean) =>
    runMutation(who, 'resolveReport(resolveReportInput: $input) { success }', {
      reportId,
      fullFill,
    });
  expect(await outcomeOf(listReports('ben', 'ALL'))).toBe('PermissionDenied');
  // The three are told apart by position only, so the sample has to list the message first, then
  // the comment, then the post.
  const [message, comment, post] = await listReports('ann', 'UNRESOLVED');
  const secondReport = {
    anyId: message!.anyId,
    circleId: circle.id,
    reportType: 'MESSAGE',
    reason: 'OTHER',
    comment: '',
  };
  // Gives the message a second open report. It has to follow the listing above, which would
  // otherwise hold four reports.
  await controls.runAs('ben', 'mutation ($it: ReportInput!) { report(reportInput: $it) { success } }', {
    it: secondReport,
  });
  expect(await resolve('ben', message!.reportId, true)).toBe('PermissionDenied');
  for (const { reportId } of [message!, comment!]) expect(await resolve('ann', reportId, true)).toBe('done');
  // With false, the report is closed and the post stays.
  expect(await resolve('ann', post!.reportId, false)).toBe('done');
  // Nobody resolved Ben's report directly. It is closed because resolving the first one deleted
  // the same message.
  expect(await listReports('ann', 'UNRESOLVED')).toEqual([]);
  // Two reports of the message, one of the comment and one of the post make four. Ann is recorded
  // as moderator even on the report that she did not resolve by id.
  expect(await listReports('ann', 'RESOLVED')).toMatchObject([
    ...[0, 1, 2].map(() => ({ moderator: { username: 'ann' }, contentAuthor: { username: 'wes' } })),
    { reportType: 'POST' },
  ]);
  // Confirms the effect in the data: message and comment are marked as deleted but still stored,
  // and the post is untouched.
  expect(data.messages.get(message!.anyId)!.isDeleted).toBe(true);
  expect(data.comments.get(comment!.anyId)!.deletedAt).not.toBeNull();
  expect(data.posts.get(post!.anyId)!.deletedAt).toBeNull();
});
