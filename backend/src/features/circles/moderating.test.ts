/*
 * Checks the moderation of one circle through GraphQL mutations: custom roles, bans, blacklisted
 * words and reports. Each test calls cabin for a fresh backend with the `troubledCabin` sample,
 * and sends its changes through the change helper, which yields 'done' or the kind of refusal. Ann
 * holds the rights as director, while Ben mostly shows what is refused without them. Steps within
 * a test build on each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { outcome, toGraphQLLiteral } from '../../testing/ask.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { troubledCabin } from './sample/cabinTroubles.ts';

const start = backendStarter();

/** Starts with `troubledCabin`, and returns helpers for moderating the circle that Ann directs. */
async function cabin() {
  const backend = await start({ scenario: troubledCabin });
  const { controls } = backend;
  const circle = controls.circle('the lindqvist cabin');
  // The placeholder is replaced by a GraphQL literal before sending, so it is no GraphQL variable.
  // The circle's id is added here, which is why callers leave it out.
  const change = (who: string, call: string, input: object) =>
    outcome(
      controls.ask(
        who,
        `mutation { ${call.replace('$input', toGraphQLLiteral({ circleId: circle.id, ...input }))} }`,
      ),
    );
  const idOf = (username: string) => controls.person(username).id;
  return { ...backend, circle, change, idOf };
}

/**
 * The starting point for new roles: the four rights to write and attach are on, and the seven to
 * manage are off. Tests switch on single rights over it.
 */
const rights = {
  ...{ canPost: true, canSendMsg: true, canEmbedLinks: true, canAttachFiles: true },
  ...{ canManageUsers: false, canManagePosts: false, canManageRoles: false, canManageCircle: false },
  ...{ canManageMessages: false, canManageReports: false, canManageComments: false },
};
const helper = { name: 'helper', color: 'teal', emoji: '🧹', ...rights };

test('people can create and assign only roles whose rights they have themselves', async () => {
  const { circle, change, idOf } = await cabin();
  const create = (who: string, changes = {}) =>
    change(who, 'createCircleCustomRole(createCircleCustomRoleInput: $input) { roleId }', {
      ...helper,
      ...changes,
    });
  // Finds the role by name in the backend's own data, so the role must have been created earlier
  // in the test.
  const give = (who: string, name: string, to: string) => {
    const { roleId } = circle.customRoles.find((role) => role.name === name)!;
    const input = { roleId, userId: idOf(to) };
    return change(
      who,
      'addCustomRoleToUserInCircle(addCustomRoleToUserInCircleInput: $input) { success }',
      input,
    );
  };
  expect(await create('ben')).toBe('PermissionDenied');
  // This role lets Ben manage roles and users, but not comments or the circle. The refusals below
  // depend on that gap.
  expect(await create('ann', { name: 'boss', canManageRoles: true, canManageUsers: true })).toBe('done');
  expect(await create('ann', { name: 'cook', canManageComments: true })).toBe('done');
  expect(await give('ann', 'boss', 'ben')).toBe('done');
  // Ben can still create a role with canSendMsg after this, so switching off the chat for the
  // circle does not count as him lacking the right.
  circle.disabledOptions.add('Chatting');
  expect(await create('ben')).toBe('done');
  expect(await create('ben', { canManageCircle: true })).toBe('PermissionDenied');
  // Both roles exist and Ben may manage roles, so only the rights inside them differ: the cook has
  // canManageComments, which Ben lacks.
  expect([await give('ben', 'helper', 'wes'), await give('ben', 'cook', 'wes')]).toEqual([
    'done',
    'PermissionDenied',
  ]);
  // Ann has the rights for this, so the answer is about Cleo and is NotFound instead of
  // PermissionDenied.
  expect(await give('ann', 'cook', 'cleo')).toBe('NotFound');

  const remove = { roleId: circle.customRoles.find(({ name }) => name === 'boss')!.roleId };
  const deleted = change(
    'ann',
    'deleteCircleCustomRole(deleteCircleCustomRoleInput: $input) { success }',
    remove,
  );
  // The array awaits the deletion before it evaluates Ben's attempt. He had his right to manage
  // roles from the deleted role, so he loses it at once.
  expect([await deleted, await create('ben')]).toEqual(['done', 'PermissionDenied']);
});

test('a ban removes a person from the circle and its chat until it is lifted or has expired', async () => {
  const { controls, circle, change, idOf } = await cabin();
  // Lifting a ban takes the same input as imposing one, so only the field name changes.
  const ban = (who: string, whom: string, field = 'banUserInCircle') =>
    change(who, `${field}(banUserInput: $input) { userId }`, { userId: idOf(whom) });
  const join = (who: string) =>
    outcome(
      controls.ask(
        who,
        `mutation { joinCircles(joinCircleInput: { circleIds: ["${circle.id}"] }) { success } }`,
      ),
    );
  // Ben lacks the right to ban, and even a director cannot ban herself.
  expect([await ban('ben', 'wes'), await ban('ann', 'ann')]).toEqual([
    'PermissionDenied',
    'PermissionDenied',
  ]);
  expect(await ban('ann', 'ben')).toBe('done');
  // Checks only that the message fails, not with which refusal.
  expect(await outcome(controls.say('ben', circle.chatId, 'hello?'))).not.toBe('done');
  expect([await join('ben'), await join('noor')]).toEqual(['PermissionDenied', 'PermissionDenied']);
  expect(await ban('ann', 'ben', 'unbanUserInCircle')).toBe('done');
  // Skips 51 hours, given in seconds. Noor's ban from the sample runs out within that time, but
  // Pavel's does not. Ben needs no wait, as his ban has been lifted.
  controls.skipTime(51 * 3600);
  expect([await join('ben'), await join('noor'), await join('pavel')]).toEqual([
    'done',
    'done',
    'PermissionDenied',
  ]);
});

test('blacklisted words ignore case, and pagination continues after a removed word', async () => {
  const { controls, circle, change } = await cabin();
  const words = (who: string, field: string, list: string[]) =>
    change(
      who,
      field === 'add'
        ? 'addCustomBLWords(addCustomBLWordsInput: $input) { success }'
        : 'removeCustomBLWords(removeCustomBLWordInput: $input) { success }',
      { words: list },
    );
  expect(await words('ben', 'add', ['spam'])).toBe('PermissionDenied');
  // These four entries add two words. Case and outer spaces are ignored, so the first two are both
  // "spam", and the empty entry is not listed.
  expect(await words('ann', 'add', ['Spam', ' spam ', 'scam', ''])).toBe('done');
  const read = async (id: string, limit: number) => {
    const query = `query ($cursor: CursorInput!) { blwConnection(cursor: $cursor, blwConnectionInput: { circleId: "${circle.id}" }) { edges { word } } }`;
    const answer = await controls.ask<{ blwConnection: { edges: { word: string }[] } }>('ann', query, {
      cursor: { id, limit, dir: 'forward' },
    });
    return answer.blwConnection.edges.map(({ word }) => word);
  };
  // Words come alphabetically, with "jackpot" and "timeshare" already in the sample.
  expect(await read('', 2)).toEqual(['jackpot', 'scam']);
  expect(await words('ann', 'remove', ['SCAM'])).toBe('done');
  // The cursor names the word just removed. Reading goes on after its alphabetical place, so
  // "spam" comes next.
  expect(await read('scam', 5)).toEqual(['spam', 'timeshare']);
});

test('resolving a report deletes or keeps the content, and also resolves the other reports of it', async () => {
  const { controls, data, circle, change } = await cabin();
  interface Answer {
    circleReportsConnection: {
      edges: { node: { reportId: string; reportType: string; anyId: string; moderator: object | null } }[];
    };
  }
  const list = async (who: string, filterBy: string) => {
    const answer = await controls.ask<Answer>(
      who,
      `{ circleReportsConnection(circleReportsConnectionInput: {
           circleId: "${circle.id}", filterBy: ${filterBy}, cursor: { id: "", limit: 9, dir: forward }
         }) { edges { node { reportId reportType anyId contentAuthor { username } moderator { username } } } } }`,
    );
    return answer.circleReportsConnection.edges.map(({ node }) => node);
  };
  const resolve = (who: string, reportId: string, fullFill: boolean) =>
    change(who, 'resolveReport(resolveReportInput: $input) { success }', {
      reportId,
      fullFill,
    });
  expect(await outcome(list('ben', 'ALL'))).toBe('PermissionDenied');
  // Relies on the order of the sample's open reports: message, comment, post.
  const [message, comment, post] = await list('ann', 'UNRESOLVED');
  const again = {
    anyId: message!.anyId,
    circleId: circle.id,
    reportType: 'MESSAGE',
    reason: 'OTHER',
    comment: '',
  };
  // Sent after the list was read, so this second report of the message is not among the three
  // above and is never resolved by its own id.
  await controls.ask('ben', 'mutation ($it: ReportInput!) { report(reportInput: $it) { success } }', {
    it: again,
  });
  expect(await resolve('ben', message!.reportId, true)).toBe('PermissionDenied');
  // Passing true deletes the reported content, while false below keeps it.
  for (const { reportId } of [message!, comment!]) expect(await resolve('ann', reportId, true)).toBe('done');
  expect(await resolve('ann', post!.reportId, false)).toBe('done');
  // Ben's report is gone from the open ones too, closed along with the first report of that
  // message.
  expect(await list('ann', 'UNRESOLVED')).toEqual([]);
  // The array must match in length, so there are exactly four resolved reports: two of the message
  // and one of the comment, all on content by Wes, then the post's.
  expect(await list('ann', 'RESOLVED')).toMatchObject([
    ...[0, 1, 2].map(() => ({ moderator: { username: 'ann' }, contentAuthor: { username: 'wes' } })),
    { reportType: 'POST' },
  ]);
  // Deleted messages carry a flag, whereas comments and posts carry the time of deletion.
  expect(data.messages.get(message!.anyId)!.isDeleted).toBe(true);
  expect(data.comments.get(comment!.anyId)!.deletedAt).not.toBeNull();
  expect(data.posts.get(post!.anyId)!.deletedAt).toBeNull();
});
