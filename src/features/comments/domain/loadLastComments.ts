import type { Id } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import { keepPage } from '../../../core/state/keepAnswer';
import { getLastComments } from '../data/commentsRepository';
import { keepComment } from './CommentStore';

/** Reads the last comments on a post; answers their ids, the newest first. */
export const loadLastComments = (postId: Id, count: number) =>
  mapSuccess(
    keepPage(() => getLastComments(postId, count), keepComment),
    ({ items }) => items.toReversed(),
  );
