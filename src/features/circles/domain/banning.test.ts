// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { EngineConnection } from '../../../core/graphql/EngineConnection';
import { firstPage } from '../../../core/paging';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { loadBannedMembers } from './banning';

test('banned people are listed with the time that is left, and also where the back end can’t tell it', async () => {
  const { controls, data } = backend;
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const circle = controls.circle('street food');
  const ban = { formerRole: 'MEMBER', bannedAt: data.now(), hours: 72 } as const;
  circle.banned.set(controls.person('ben').id, ban);
  const banned = async () => {
    const page = await loadBannedMembers(circle.id, firstPage());
    return 'value' in page && page.value.items.map(({ person, hours }) => [person.username, hours]);
  };
  expect(await banned()).toEqual([['ben', 72]]);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { ask } = EngineConnection.prototype;
  vi.spyOn(EngineConnection.prototype, 'ask').mockImplementation(function (this: EngineConnection, ...asked) {
    return asked[0].query.includes('bannedTime')
      ? Promise.resolve({ kind: 'graphql', status: 200, messages: ['Cannot query field "bannedTime"'] })
      : ask.apply(this, asked);
  });
  expect(await banned()).toEqual([['ben', 0]]);
});
