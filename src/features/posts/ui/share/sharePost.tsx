import { openSheet } from '../../../../core/overlays/overlays';
import { shareOrCopy } from '../../../../core/overlays/shareOrCopy';
import { tellBySheet, tellByToast } from '../../../../core/overlays/tellFailure';
import type { Post } from '../../domain/post';
import { countShare } from '../../domain/sharePostLink';
import { PostShareSheet } from './PostShareSheet';

/** The share button of a post to swipe past. */
export async function sharePost(post: Post) {
  void openSheet(() => <PostShareSheet post={post} />);
  await tellBySheet(countShare(post));
}

/** The share button on a post's own page. */
export async function shareOpenPost(post: Post) {
  await shareOrCopy(post.shareLink);
  await tellByToast(countShare(post));
}
