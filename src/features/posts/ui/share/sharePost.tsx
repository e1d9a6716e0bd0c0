import { lazyPage, preloadPage } from '../../../../core/navigation/lazyPage';
import { openSheet } from '../../../../core/overlays/overlays';
import { shareOrCopy } from '../../../../core/overlays/shareOrCopy';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Post } from '../../domain/post';
import { reportPostFromShareSheet } from '../../domain/reportPost';
import { tapShare } from '../../domain/sharePostLink';

const loadSheet = () => import('./PostShareSheet');
const PostShareSheet = lazyPage(loadSheet);

/** Preloads the code of the share sheet, so that it opens without delay. */
export function preloadShareSheet() {
  // Ignore a failure: opening the sheet loads the code again, and shows an error if that fails too.
  preloadPage(loadSheet).catch(() => {});
}

/** Handles the share button in the feed and the viewer: opens the share sheet. */
export async function sharePost(post: Post) {
  void openShareSheet(post);
  await withFailureSheet(tapShare(post));
}

async function openShareSheet(post: Post) {
  const wantsToReport = await openSheet<true>((close) => (
    <PostShareSheet post={post} onReport={() => close(true)} />
  ));
  if (wantsToReport) await reportPostFromShareSheet(post);
}

/** Handles the share button on a card or on a post's own page: shares or copies the link. */
export async function shareLinkOf(post: Post) {
  await shareOrCopy(post.shareLink);
  return tapShare(post);
}
