import type { Id } from '../paging';

/** For a change that can't be looked up when its answer gets lost: every try goes out under the same id. */
export const newRequestId = (): Id => Math.random().toString(36).slice(2);
