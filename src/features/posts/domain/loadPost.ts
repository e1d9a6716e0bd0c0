import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import { PostStore } from './PostStore';

/** Loads or reloads a post for all views that show it. Also accepts the short id from a link; returns the full id. */
export const loadPost = (idOrShortId: Id) => locate(PostStore).load(idOrShortId);
