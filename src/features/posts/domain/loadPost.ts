import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import { PostStore } from './PostStore';

/** Reads a post, or reads it anew for all who show it. Takes the short id of a link as well; answers the full one. */
export const loadPost = (idOrShortId: Id) => locate(PostStore).load(idOrShortId);
