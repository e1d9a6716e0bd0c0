import { OmbrelToastPill } from 'ombrel_ui_components/src/signs/OmbrelToastPill';
import { openPage } from '../../../core/navigation/navigation';
import { showOverlayToast } from '../../../core/overlays/overlays';
import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';
import { CircleStore } from '../../circles/domain/CircleStore';
import type { Post } from '../../posts/domain/post';
import { whyNoCommenting } from '../domain/commentRights';

/** Opens the page to write a comment on a post. Threads take it in by themselves. */
export const writeComment = (postId: Id, how: { startsWithPicture?: boolean } = {}) =>
  void openPage('WriteComment', { postId, ...how }, { root: true });

/** Opens the same page to answer a comment, or says why that isn't possible. */
export function writeReply(post: Post, parentId: Id) {
  const reason = whyNoCommenting(post, locate(CircleStore).get(post.circleId), strings());
  if (reason === undefined) void openPage('WriteComment', { postId: post.id, parentId }, { root: true });
  else void showOverlayToast(<OmbrelToastPill text={reason} shake />);
}
