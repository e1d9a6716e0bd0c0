import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import type { Strings } from '../../../localization/textTable';
import type { Circle } from '../../circles/domain/circle';
import { mayComment, mayDeleteOthersComments, mayPinComments } from '../../circles/domain/circleRights';
import { CircleStore } from '../../circles/domain/CircleStore';
import type { Post } from '../../posts/domain/post';
import type { Comment } from './comment';

/** Returns why the user can't comment on a post, or undefined if they can. */
export function commentingDisabledReason(
  post: Post,
  circle: Circle | undefined,
  texts: Strings,
): string | undefined {
  if (post.deleted) return texts.commentingNotAllowedOnDeletedPosts;
  return mayComment(circle) ? undefined : texts.commentingDisabled;
}

/** What the signed-in user may do with a comment, besides what everyone may. */
export function commentRights({ deleted, isBeingDeleted, author }: Comment, { circleId }: Post) {
  const circle = locate(CircleStore).get(circleId);
  const isOwn = author.id === locate(UserStore).value.user.id;
  return {
    canDelete: !deleted && !isBeingDeleted && (isOwn || mayDeleteOthersComments(circle)),
    canPin: mayPinComments(circle),
    canReport: !deleted && !isOwn,
  };
}
