import { showToast } from '../../../core/overlays/showToast';
import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';
import { CircleStore } from '../../circles/domain/CircleStore';
import type { Post } from '../../posts/domain/post';
import { commentingDisabledReason } from '../domain/commentRights';
import { openWriteComment } from '../domain/openWriteComment';

/** Opens the page for a reply, or shows why the user can't reply. */
export async function writeReply(post: Post, parentId: Id): Promise<'posted' | 'cancelled' | 'notAllowed'> {
  const reason = commentingDisabledReason(post, locate(CircleStore).get(post.circleId), strings());
  if (reason === undefined) return (await openWriteComment(post, { parentId })) ? 'posted' : 'cancelled';
  void showToast({ text: reason, shake: true });
  return 'notAllowed';
}
