import { afterEach } from 'vitest';
import { twoMembers } from '../sample/twoMembers.ts';
import { type BackendOptions, startBackend } from '../server.ts';

/** Returns a function that starts a back end, by default with `twoMembers`. Each is closed at the end of its test. */
export function backendStarter() {
  const closers: (() => Promise<void>)[] = [];
  afterEach(async () => {
    await Promise.all(closers.splice(0).map((close) => close()));
  });
  return async (options?: BackendOptions) => {
    const backend = await startBackend({ scenario: twoMembers, ...options });
    closers.push(backend.close);
    return backend;
  };
}
