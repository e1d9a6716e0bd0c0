import { expect, test } from 'vitest';
import { addToCircle, defaultRole } from '../../data/circles.ts';
import { addTownPeople, personId } from '../../sample/people.ts';
import { outcome } from '../../testing/ask.ts';
import { backendStarter } from '../../testing/backendStarter.ts';

const start = backendStarter();

interface Answer {
  getMembers: {
    edges: {
      node: { role: string; isBanned: boolean; user: { username: string }; roles: { mainRoleId: string } };
    }[];
    pageInfo: { lastId: string; hasNextPage: boolean };
  };
}

/** "street food", which Ann directs, with Ben, Cleo, Jonas and Yuki in it. */
async function crowdedCircle() {
  const backend = await start();
  const { controls, data } = backend;
  const circle = controls.circle('street food');
  const more = ['yuki', 'jonas', 'cleo'];
  addTownPeople(data, more);
  for (const username of more)
    addToCircle(data, circle, personId(username), {
      role: username === 'yuki' ? 'MODERATOR' : 'MEMBER',
      joinedAt: data.now(),
    });
  const ask = (who: string, more = '', cursor = '', limit = 10) =>
    controls.ask<Answer>(
      who,
      `{ getMembers(getMembersInput: {
           circleId: "${circle.id}", cursor: { id: "${cursor}", limit: ${limit}, dir: forward } ${more}
         }) {
           pageInfo { lastId hasNextPage }
           edges { node { role isBanned user { username } roles { mainRoleId } } }
         } }`,
    );
  const names = async (...question: Parameters<typeof ask>) =>
    (await ask(...question)).getMembers.edges.map(({ node }) => node.user.username).join(' ');
  return { ...backend, circle, ask, names };
}

test.each([
  ['', 'ann yuki ben cleo jonas'],
  ['roles: []', 'ann yuki ben cleo jonas'],
  ['roles: [MODERATOR, MEMBER]', 'yuki ben cleo jonas'],
  ['searchQuery: " Weber"', 'jonas'],
  ['isBanned: true', ''],
])('getMembers with "%s" returns "%s"', async (question, expected) => {
  const { names } = await crowdedCircle();
  expect(await names('ann', question)).toBe(expected);
});

test('pagination continues after a member who has left since the last page', async () => {
  const { ask, names, circle } = await crowdedCircle();
  const { lastId } = (await ask('ann', '', '', 3)).getMembers.pageInfo;
  circle.members.delete(lastId);
  expect(await names('ann', '', lastId)).toBe('cleo jonas');
});

test('only members see who is in a private circle, and only moderators see who is banned', async () => {
  const { controls, data, circle, names, ask } = await crowdedCircle();
  const jonas = controls.person('jonas').id;
  circle.visibility = 'PRIVATE';
  circle.members.delete(jonas);
  circle.banned.set(jonas, { formerRole: 'MEMBER', bannedAt: data.now() });
  const rolesOf = (who: string) =>
    controls.ask(
      who,
      `{ getCircleMemberCustomRoles(circleId: "${circle.id}", userId: "${jonas}") { mainRoleId } }`,
    );
  expect([await outcome(ask('jonas')), await outcome(rolesOf('jonas'))]).toEqual([
    'PermissionDenied',
    'PermissionDenied',
  ]);
  expect(await outcome(ask('ben', 'isBanned: true'))).toBe('PermissionDenied');
  expect([await names('yuki', 'isBanned: true'), await names('ben')]).toEqual(['jonas', 'ann yuki ben cleo']);
});

test('a member’s first custom role is the main one, and can grant a right that the circle withholds', async () => {
  const { controls, circle } = await crowdedCircle();
  const ben = controls.person('ben').id;
  circle.customRoles.push({ ...defaultRole(circle), roleId: 'scribe', name: 'scribe', color: 'teal' });
  circle.withheldRights.add('canPost');
  const read = async () =>
    (
      await controls.ask<{ getCircleById: object }>(
        'ben',
        `{ getCircleById(getCircleByIdInput: { circleId: "${circle.id}" }) {
             permissions { canPost } roles { mainRoleId roles { color } }
           } }`,
      )
    ).getCircleById;
  expect(await read()).toEqual({
    permissions: { canPost: false },
    roles: { mainRoleId: circle.id, roles: [{ color: '' }] },
  });
  circle.members.get(ben)!.roleIds = ['scribe'];
  expect(await read()).toEqual({
    permissions: { canPost: true },
    roles: { mainRoleId: 'scribe', roles: [{ color: 'teal' }, { color: '' }] },
  });
});
