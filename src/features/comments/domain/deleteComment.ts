import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/commentsRepository';
import { asDeleted } from './comment';
import { CommentStore } from './CommentStore';

export const deleteComment = (id: Id) =>
  locate(CommentStore).wish(id, 'deleted', {
    draw: asDeleted,
    send: () => repository.deleteComment(id),
    waits: (comment) => ({ ...comment, isBeingDeleted: true }),
  });
