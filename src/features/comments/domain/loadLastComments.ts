import type { Id } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import { keepPage } from '../../../core/state/keepAnswer';
import { getLastComments } from '../data/commentsRepository';
import { keepComment } from './CommentStore';

/** Reads the last comments on a post, or replies to one of them; answers their ids, the newest first. */
export const loadLastComments = (postId: Id, parentId: Id, count: number) =>
  mapSuccess(
    keepPage(() => getLastComments(postId, parentId, count), keepComment),
    ({ items }) => items.toReversed(),
  );
