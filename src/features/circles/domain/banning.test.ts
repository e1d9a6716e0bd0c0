// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { EngineConnection } from '../../../core/graphql/EngineConnection';
import { firstPage } from '../../../core/paging';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { banUser, loadBannedMembers, unbanUser } from './banning';

const { controls, data } = backend;
const circle = controls.circle('street food');
const ben = controls.person('ben');

beforeEach(async () => {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  circle.banned.set(ben.id, { formerRole: 'MEMBER', bannedAt: data.now(), hours: 72 });
});

test.each([
  ['permanently banning', 'banUserInCircle', banUser],
  ['unbanning', 'unbanUserInCircle', unbanUser],
])('%s a temporarily banned user succeeds if only the response is lost', async (_, name, change) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  controls.planResponse(name, { status: 500 });
  expect(await change(circle.id, ben)).toHaveProperty('failure');
  controls.planResponse(name, { loseResponse: true });
  expect(await change(circle.id, ben)).toHaveProperty('value');
});

test('banned users are listed even if the back end doesn’t know how long a ban lasts', async () => {
  const loadUsernamesAndHours = async () => {
    const page = await loadBannedMembers(circle.id, firstPage());
    return 'value' in page && page.value.items.map(({ person, hours }) => [person.username, hours]);
  };
  expect(await loadUsernamesAndHours()).toEqual([['ben', 72]]);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { send } = EngineConnection.prototype;
  vi.spyOn(EngineConnection.prototype, 'send').mockImplementation(function (this: EngineConnection, ...args) {
    return args[0].query.includes('bannedTime')
      ? Promise.resolve({ kind: 'graphql', status: 200, messages: ['Cannot query field "bannedTime"'] })
      : send.apply(this, args);
  });
  expect(await loadUsernamesAndHours()).toEqual([['ben', 0]]);

  // Without a known duration, an existing temporary ban must not be mistaken for the permanent one.
  controls.planResponse('banUserInCircle', { status: 500 });
  expect(await banUser(circle.id, ben)).toHaveProperty('failure');
});
