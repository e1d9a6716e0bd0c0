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

test('a subscriber that throws or unsubscribes does not affect other subscribers', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ben'));
  const { id } = controls.person('ben');
  const live = locate(ChatEventsConnection);
  const throwError = () => {
    throw new Error('unexpected event');
  };
  live.subscribe(id, throwError, () => {});
  live.subscribe(
    id,
    () => {},
    () => {},
  )();
  const [onEvent, onSubscribed] = [vi.fn(), vi.fn()];
  live.subscribe(id, onEvent, onSubscribed);
  await vi.waitFor(() => expect(onSubscribed).toHaveBeenCalledOnce());

  controls.publish(id, { event: 'chat.updated' });

  await vi.waitFor(() => expect(onEvent).toHaveBeenCalledWith({ event: 'chat.updated' }));
  live.close();
});
