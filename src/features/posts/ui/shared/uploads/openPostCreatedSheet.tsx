import { lazyPage } from '../../../../../core/navigation/lazyPage';
import { openSheet } from '../../../../../core/overlays/overlays';
import type { Id } from '../../../../../core/paging';

const PostCreatedSheet = lazyPage(() => import('./PostCreatedSheet'));

/** Opens the sheet that confirms a published post and offers to share it. */
export const openPostCreatedSheet = (postId: Id) =>
  openSheet<void>((close) => <PostCreatedSheet postId={postId} onClose={() => close()} />);
