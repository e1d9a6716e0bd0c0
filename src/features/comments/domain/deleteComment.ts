import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/commentsRepository';
import { toDeletedComment } from './comment';
import { CommentStore } from './CommentStore';

export const deleteComment = (id: Id) =>
  locate(CommentStore).update(id, 'deleted', {
    apply: toDeletedComment,
    send: () => repository.deleteComment(id),
    waitForResponse: (comment) => ({ ...comment, isBeingDeleted: true }),
  });
