import type { Id } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { deleteComment as sendDeletion } from '../data/commentsRepository';
import { asDeleted } from './comment';
import { CommentStore } from './CommentStore';

export const deleteComment = (id: Id) =>
  mapSuccess(sendDeletion(id), () => locate(CommentStore).confirm(id, 'deleted', asDeleted));
