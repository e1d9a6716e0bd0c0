import type { Id } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { getLastComments } from '../data/commentsRepository';
import { putComment } from './CommentStore';

/** Loads the last comments on a post, or the last replies to `parentId`. Returns their ids, newest first. */
export const loadLastComments = (postId: Id, parentId: Id, count: number) =>
  mapSuccess(
    loadPageIntoStore(() => getLastComments(postId, parentId, count), putComment),
    ({ items }) => items.toReversed(),
  );
