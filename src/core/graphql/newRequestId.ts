import type { Id } from '../paging';

/** Creates an idempotency key for a change. Use the same one for every attempt. Not every back end knows these keys. */
export const newRequestId = (): Id => Math.random().toString(36).slice(2);
