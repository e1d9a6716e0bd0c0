import { lazyPage } from '../../../../../core/navigation/lazyPage';
import { openSheet } from '../../../../../core/overlays/overlays';
import type { Id } from '../../../../../core/paging';

const PostCreatedSheet = lazyPage(() => import('./PostCreatedSheet'));

/** Says that a post is out, and helps to spread it. */
export const openPostCreatedSheet = (postId: Id) =>
  openSheet<void>((close) => <PostCreatedSheet postId={postId} onClose={() => close()} />);
