import { confirmAndRun } from '../../../core/overlays/askToConfirm';
import { showActionSheet } from '../../../core/overlays/showActionSheet';
import { strings } from '../../../localization/strings';
import { deletePosts } from '../domain/deletePosts';
import type { Post } from '../domain/post';
import { reportPost } from '../domain/reportPost';
import type { usePostRights } from '../domain/postRights';

/** Opens the menu to report or delete a post. `onDeleted` runs after the post was deleted. */
export function showPostOptions(
  post: Post,
  { canReport, canDelete }: ReturnType<typeof usePostRights>,
  onDeleted?: () => void,
) {
  const texts = strings();
  const confirmAndDelete = async () => {
    const act = () => deletePosts([post.id]);
    if (await confirmAndRun({ confirmLabel: texts.deletePost, text: texts.deletePostConfirm, act }))
      onDeleted?.();
  };
  return showActionSheet([
    canReport && {
      label: texts.reportAction,
      icon: 'assets/images/info_outlined.webp',
      action: () => reportPost(post),
    },
    canDelete && { label: texts.deletePost, icon: 'assets/images/delete.webp', action: confirmAndDelete },
  ]);
}
