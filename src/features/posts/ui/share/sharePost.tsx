import { logTap } from '../../../../core/analytics/events';
import { openSheet } from '../../../../core/overlays/overlays';
import { showFailureToast } from '../../../../core/overlays/showFailureToast';
import type { Post } from '../../domain/post';
import { countShare } from '../../domain/postActions';
import { PostShareSheet } from './PostShareSheet';

/** The share button of a post, wherever it stands. */
export async function sharePost(post: Post) {
  logTap('post_share_button');
  void openSheet(() => <PostShareSheet post={post} />);
  const counted = await countShare(post);
  if ('failure' in counted) void showFailureToast();
}
