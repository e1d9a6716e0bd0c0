import type { Post } from '../../posts/domain/post';
import { openReport } from '../../reports/domain/openReport';
import type { Comment } from './comment';

export const reportComment = ({ circleId }: Post, { id, author }: Comment) =>
  openReport({ entityType: 'COMMENT', entityId: id, circleId, contentAuthorId: author.id });
