import type { Id } from '../../../core/paging';
import type { Strings } from '../../../localization/textTable';
import type { Circle } from '../../circles/domain/circle';
import type { Post } from '../../posts/domain/post';
import type { Comment } from './comment';

/** Why nobody, or not this person, may comment on a post; undefined where they may. */
export function whyNoCommenting(post: Post, circle: Circle | undefined, texts: Strings): string | undefined {
  if (post.deleted) return texts.commentingNotAllowedOnDeletedPosts;
  const isSwitchedOff = circle?.options.find(({ name }) => name === 'Comments')?.value === false;
  return isSwitchedOff && circle.role !== 'DIRECTOR' ? texts.commentingDisabled : undefined;
}

export const canDeleteComment = ({ deleted, author }: Comment, circle: Circle | undefined, userId: Id) =>
  !deleted && (author.id === userId || circle?.permissions.canManageComments === true);

export const canPinComments = (circle: Circle | undefined) =>
  circle?.role === 'DIRECTOR' || circle?.role === 'MODERATOR';
