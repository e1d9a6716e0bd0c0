// @vitest-environment jsdom
import { backend } from '../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { locate } from '../../dependency_injection/locator';
import { AuthTokenStore } from '../session/AuthTokenStore';
import { ChatEventsConnection } from './liveConnections';

const { controls } = backend;
// jsdom's own WebSocket does not accept Node's events.
vi.stubGlobal('WebSocket', WebSocket);

test('a follower that throws or unsubscribes does not affect other followers', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ben'));
  const { id } = controls.person('ben');
  const live = locate(ChatEventsConnection);
  const fails = () => {
    throw new Error('unexpected event');
  };
  live.follow(id, fails, () => {});
  live.follow(
    id,
    () => {},
    () => {},
  )();
  const [tell, onFollowing] = [vi.fn(), vi.fn()];
  live.follow(id, tell, onFollowing);
  await vi.waitFor(() => expect(onFollowing).toHaveBeenCalledOnce());

  controls.publish(id, { event: 'chat.updated' });

  await vi.waitFor(() => expect(tell).toHaveBeenCalledWith({ event: 'chat.updated' }));
  live.close();
});
