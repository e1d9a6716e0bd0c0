import { File } from 'node:buffer';
import { afterAll, afterEach, vi } from 'vitest';
import { twoMembers } from '../backend/src/sample/twoMembers.ts';
import { startBackend } from '../backend/src/server.ts';
import { EngineConnection } from '../src/core/graphql/EngineConnection.ts';
import { resetLocator } from '../src/dependency_injection/locator.ts';

/**
 * The real back end for tests of repositories and of what stands on them. Import it first: the app learns its address
 * when it loads. Such tests need a browser's requests: `// @vitest-environment jsdom`.
 */
export const backend = await startBackend({ scenario: twoMembers });
// jsdom's own are strange to the back end, which runs in the same process and reads uploads.
vi.stubGlobal('File', File);
process.env.EXPO_PUBLIC_BACKEND = backend.url;

/** Stands behind each object of an answer, so it is asked only for keys that aren't there. */
const refusesUnasked = new Proxy(Object.prototype, {
  get(target, key) {
    if (typeof key === 'string' && !(key in target)) throw new Error(`"${key}" is read, but not asked for`);
    return Reflect.get(target, key) as unknown;
  },
});

// What a parser reads and its document forgot would be an empty value, in silence. Here it fails the request.
const { ask } = EngineConnection.prototype;
EngineConnection.prototype.ask = async function (request, options) {
  const answer = await ask.call(this, request, options);
  if ('data' in answer) guard(answer.data);
  return answer;
};

function guard(value: unknown) {
  if (typeof value !== 'object' || value === null) return;
  if (!Array.isArray(value)) Object.setPrototypeOf(value, refusesUnasked);
  Object.values(value).forEach(guard);
}

afterEach(() => backend.controls.requests.endPlans());
afterAll(() => {
  // Whoever waits for an answer would ask on when the test's window is gone.
  resetLocator();
  return backend.close();
});
