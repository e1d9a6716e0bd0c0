// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test } from 'vitest';
import { firstPage } from '../../../core/paging';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { parseCircle } from './circle';
import { CircleStore } from './CircleStore';
import { loadLastViewedCircles, loadMyCircles } from './loadCircles';

test('loading a list of circles returns their ids and puts the circles into the store', async () => {
  const { controls } = backend;
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const page = await loadMyCircles(firstPage());
  const id = 'value' in page ? page.value.items[0]! : '';
  expect(locate(CircleStore).get(id)).toMatchObject({ name: 'street food', role: 'DIRECTOR', iJoined: true });
  await controls.runAs('ann', 'mutation($id: ID!) { viewCircle(circleId: $id) { success } }', { id });
  expect(await loadLastViewedCircles(firstPage(3))).toMatchObject({ value: { items: [id] } });
});

test.each([
  [undefined, true],
  [{}, false],
  [{ canPost: true }, true],
])('with permissions %j, the user can post: %s', (permissions, canPost) => {
  expect(parseCircle({ id: '1', permissions }).permissions.canPost).toBe(canPost);
});
