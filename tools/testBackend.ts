import { File } from 'node:buffer';
import { afterAll, afterEach, vi } from 'vitest';
import { twoMembers } from '../backend/src/sample/twoMembers.ts';
import { startBackend } from '../backend/src/server.ts';
import { EngineConnection } from '../src/core/graphql/EngineConnection.ts';
import { resetLocator } from '../src/dependency_injection/locator.ts';

/**
 * Starts the local back end for tests of repositories and the code that uses them. Import this file first, because the
 * app reads the back end's address when it loads. These tests need `// @vitest-environment jsdom` for browser requests.
 */
export const backend = await startBackend({ scenario: twoMembers });
// The back end runs in the same process, and can't read uploads that contain jsdom's own `File` objects.
vi.stubGlobal('File', File);
process.env.EXPO_PUBLIC_BACKEND = backend.url;

/** The prototype of all objects in responses, so `get` is called only for keys that an object lacks. */
const unrequestedFieldGuard = new Proxy(Object.prototype, {
  get(target, key) {
    if (typeof key === 'string' && !(key in target))
      throw new Error(`The app reads "${key}", but the GraphQL document doesn't request it`);
    return Reflect.get(target, key) as unknown;
  },
});

// If a GraphQL document lacks a field that its parser reads, the value would just be undefined. Here the request fails.
const { send } = EngineConnection.prototype;
EngineConnection.prototype.send = async function (request, options) {
  const answer = await send.call(this, request, options);
  if ('data' in answer) guardResponse(answer.data);
  return answer;
};

function guardResponse(value: unknown) {
  if (typeof value !== 'object' || value === null) return;
  if (!Array.isArray(value)) Object.setPrototypeOf(value, unrequestedFieldGuard);
  Object.values(value).forEach(guardResponse);
}

afterEach(() => backend.controls.requests.cancelPlans());
afterAll(() => {
  // Otherwise pending requests would be retried after the test's window is closed.
  resetLocator();
  return backend.close();
});
