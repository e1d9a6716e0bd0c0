import { afterEach } from 'vitest';
import { type BackendOptions, startBackend } from '../server.ts';

/** Starts back ends that end with their test. */
export function backendStarter() {
  const closers: (() => Promise<void>)[] = [];
  afterEach(async () => {
    await Promise.all(closers.splice(0).map((close) => close()));
  });
  return async (options?: BackendOptions) => {
    const backend = await startBackend(options);
    closers.push(backend.close);
    return backend;
  };
}
