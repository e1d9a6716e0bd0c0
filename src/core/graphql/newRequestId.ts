import type { Id } from '../paging';

/** An idempotency key for a change that cannot be looked up later. Every attempt has to use the same one. */
export const newRequestId = (): Id => Math.random().toString(36).slice(2);
