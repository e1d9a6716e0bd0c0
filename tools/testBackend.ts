import { afterAll } from 'vitest';
import { startBackend } from '../backend/src/server.ts';

/**
 * The real back end for tests of repositories and of what stands on them. Import it first: the app learns its address
 * when it loads. Such tests need a browser's requests: `// @vitest-environment jsdom`.
 */
export const backend = await startBackend({ scenario: 'two-members' });
process.env.EXPO_PUBLIC_BACKEND = backend.url;
afterAll(() => backend.close());
