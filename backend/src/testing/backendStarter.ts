import { afterEach } from 'vitest';
import { twoMembers } from '../sample/twoMembers.ts';
import { type BackendOptions, startBackend } from '../server.ts';

/** Starts back ends that end with their test, with two members and what belongs to them unless told otherwise. */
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
