import { vi } from 'vitest';

// Long timeouts for busy machines. Only failing tests wait that long.
const timeout = 15_000;
vi.setConfig({ testTimeout: 60_000 });

const { waitFor, waitUntil } = vi;
type Options = Parameters<typeof waitFor>[1];
const withDefaultTimeout = (options: Options) =>
  typeof options === 'number' ? { timeout: options } : { timeout, ...options };
vi.waitFor = (callback, options) => waitFor(callback, withDefaultTimeout(options));
vi.waitUntil = (callback, options) => waitUntil(callback, withDefaultTimeout(options));
