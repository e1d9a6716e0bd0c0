import { File } from 'node:buffer';
import { afterAll, afterEach, vi } from 'vitest';
import { twoMembers } from '../backend/src/sample/twoMembers.ts';
import { startBackend } from '../backend/src/server.ts';
import { resetLocator } from '../src/dependency_injection/locator.ts';

/**
 * The real back end for tests of repositories and of what stands on them. Import it first: the app learns its address
 * when it loads. Such tests need a browser's requests: `// @vitest-environment jsdom`.
 */
export const backend = await startBackend({ scenario: twoMembers });
// jsdom's own are strange to the back end, which runs in the same process and reads uploads.
vi.stubGlobal('File', File);
process.env.EXPO_PUBLIC_BACKEND = backend.url;
afterEach(() => backend.controls.requests.endPlans());
afterAll(() => {
  // Whoever waits for an answer would ask on when the test's window is gone.
  resetLocator();
  return backend.close();
});
