import { askBefore } from '../../../core/overlays/askBefore';
import { showActionSheet } from '../../../core/overlays/showActionSheet';
import { tellBySheet } from '../../../core/overlays/tellFailure';
import type { Id } from '../../../core/paging';
import { strings } from '../../../localization/strings';
import { deletePost } from '../domain/deletePost';

/** What a person can do with a post that is theirs to delete. `onDeleted` runs once it is gone. */
export const showPostOptions = (postId: Id, onDeleted: () => void) =>
  showActionSheet([
    {
      label: strings().deletePost,
      icon: 'assets/images/delete.webp',
      action: async () => {
        if (!(await askBefore(strings().deletePost, strings().deletePostConfirm))) return;
        if ('value' in (await tellBySheet(deletePost(postId)))) onDeleted();
      },
    },
  ]);
