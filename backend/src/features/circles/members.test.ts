/*
 * Runs member queries through GraphQL against a backend with five people in one circle, and
 * compares names, roles and refusals. Each test calls startWithFiveMembers for its own data, then
 * edits the circle's maps directly to model leaving, bans or custom roles. The queries that follow
 * must reflect those edits.
 */
import { expect, test } from 'vitest';
import { addToCircle, defaultRole } from '../../data/circles.ts';
import { addTownPeople, personId } from '../../sample/people.ts';
import { outcomeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';

const start = backendStarter();

interface MembersResponse {
  getMembers: {
    edges: {
      node: { role: string; isBanned: boolean; user: { username: string }; roles: { mainRoleId: string } };
    }[];
    pageInfo: { lastId: string; hasNextPage: boolean };
  };
}

/** "street food", which Ann directs, with Ben, Cleo, Jonas and Yuki in it. */
async function startWithFiveMembers() {
  const backend = await start();
  const { controls, data } = backend;
  const circle = controls.circle('street food');
  // The names are deliberately not in alphabetical order, so the sorted results below cannot come
  // from insertion order.
  const newMembers = ['yuki', 'jonas', 'cleo'];
  addTownPeople(data, newMembers);
  for (const username of newMembers)
    addToCircle(data, circle, personId(username), {
      role: username === 'yuki' ? 'MODERATOR' : 'MEMBER',
      joinedAt: data.now(),
    });
  // The filter is pasted into the query as GraphQL source, so a case can pass enum values such as
  // MODERATOR without quotes.
  const getMembers = (who: string, filter = '', cursor = '', limit = 10) =>
    controls.runAs<MembersResponse>(
      who,
      `{ getMembers(getMembersInput: {
           circleId: "${circle.id}", cursor: { id: "${cursor}", limit: ${limit}, dir: forward } ${filter}
         }) {
           pageInfo { lastId hasNextPage }
           edges { node { role isBanned user { username } roles { mainRoleId } } }
         } }`,
    );
  const getNames = async (...args: Parameters<typeof getMembers>) =>
    (await getMembers(...args)).getMembers.edges.map(({ node }) => node.user.username).join(' ');
  return { ...backend, circle, getMembers, getNames };
}

// Names come by rank, then username: Ann directs, Yuki moderates, and Ben, Cleo and Jonas follow
// alphabetically. An empty role list filters nothing, just like no list.
test.each([
  ['', 'ann yuki ben cleo jonas'],
  ['roles: []', 'ann yuki ben cleo jonas'],
  ['roles: [MODERATOR, MEMBER]', 'yuki ben cleo jonas'],
  ['searchQuery: " Weber"', 'jonas'],
  ['isBanned: true', ''],
])('getMembers with "%s" returns "%s"', async (filter, expected) => {
  const { getNames } = await startWithFiveMembers();
  expect(await getNames('ann', filter)).toBe(expected);
});

test('pagination continues after a member who has left since the last page', async () => {
  const { getMembers, getNames, circle } = await startWithFiveMembers();
  const { lastId } = (await getMembers('ann', '', '', 3)).getMembers.pageInfo;
  // The first page of three is Ann, Yuki and Ben, so this removes Ben. The next page must still
  // start after his place, with Cleo.
  circle.members.delete(lastId);
  expect(await getNames('ann', '', lastId)).toBe('cleo jonas');
});

test('only members see who is in a private circle, and only moderators see who is banned', async () => {
  const { controls, data, circle, getNames, getMembers } = await startWithFiveMembers();
  const jonas = controls.person('jonas').id;
  circle.visibility = 'PRIVATE';
  circle.members.delete(jonas);
  // A ban takes two edits: out of the members, and into the banned people with the role held
  // before. It has no duration here, and still counts as current below.
  circle.banned.set(jonas, { formerRole: 'MEMBER', bannedAt: data.now() });
  const getRolesOfJonas = (who: string) =>
    controls.runAs(
      who,
      `{ getCircleMemberCustomRoles(circleId: "${circle.id}", userId: "${jonas}") { mainRoleId } }`,
    );
  // Jonas is no longer a member, so both the list and his own roles are closed to him.
  expect([await outcomeOf(getMembers('jonas')), await outcomeOf(getRolesOfJonas('jonas'))]).toEqual([
    'PermissionDenied',
    'PermissionDenied',
  ]);
  // Ben may read the member list, but asking for banned people takes a further right, which Yuki
  // has as a moderator.
  expect(await outcomeOf(getMembers('ben', 'isBanned: true'))).toBe('PermissionDenied');
  expect([await getNames('yuki', 'isBanned: true'), await getNames('ben')]).toEqual([
    'jonas',
    'ann yuki ben cleo',
  ]);
});

test('a member’s first custom role is the main one, and can grant a right that the circle withholds', async () => {
  const { controls, circle } = await startWithFiveMembers();
  const ben = controls.person('ben').id;
  // The role is copied from the default one before canPost is withheld, so it carries that right.
  circle.customRoles.push({ ...defaultRole(circle), roleId: 'scribe', name: 'scribe', color: 'teal' });
  circle.withheldRights.add('canPost');
  const readOwnRights = async () =>
    (
      await controls.runAs<{ getCircleById: object }>(
        'ben',
        `{ getCircleById(getCircleByIdInput: { circleId: "${circle.id}" }) {
             permissions { canPost } roles { mainRoleId roles { color } }
           } }`,
      )
    ).getCircleById;
  // Without custom roles, the main role is the default one, whose id is the circle's own id and
  // whose color is empty.
  expect(await readOwnRights()).toEqual({
    permissions: { canPost: false },
    roles: { mainRoleId: circle.id, roles: [{ color: '' }] },
  });
  // The default role stays last in the list after this, while the custom role comes first and
  // decides mainRoleId.
  circle.members.get(ben)!.roleIds = ['scribe'];
  expect(await readOwnRights()).toEqual({
    permissions: { canPost: true },
    roles: { mainRoleId: 'scribe', roles: [{ color: 'teal' }, { color: '' }] },
  });
});
