import { logTap } from '../../../../core/analytics/events';
import { openSheet, showFailureSheet } from '../../../../core/overlays/overlays';
import { shareOrCopy } from '../../../../core/overlays/shareOrCopy';
import { showFailureToast } from '../../../../core/overlays/showFailureToast';
import type { Post } from '../../domain/post';
import { countShare } from '../../domain/sharePostLink';
import { PostShareSheet } from './PostShareSheet';

/** The share button of a post to swipe past. */
export async function sharePost(post: Post) {
  logTap('post_share_button');
  void openSheet(() => <PostShareSheet post={post} />);
  if ('failure' in (await countShare(post))) void showFailureSheet();
}

/** The share button on a post's own page. */
export async function shareOpenPost(post: Post) {
  logTap('post_share_button');
  await shareOrCopy(post.shareLink);
  if ('failure' in (await countShare(post))) void showFailureToast();
}
