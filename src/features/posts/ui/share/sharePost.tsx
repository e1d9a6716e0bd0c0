import { lazyPage, prepare } from '../../../../core/navigation/lazyPage';
import { openSheet } from '../../../../core/overlays/overlays';
import { shareOrCopy } from '../../../../core/overlays/shareOrCopy';
import { tellBySheet } from '../../../../core/overlays/tellFailure';
import type { Post } from '../../domain/post';
import { reportPostFromShareSheet } from '../../domain/reportPost';
import { countShare } from '../../domain/sharePostLink';

const load = () => import('./PostShareSheet');
const PostShareSheet = lazyPage(load);

/** Fetches the code of the share sheet, so that it stands with the tap. */
export function prepareShareSheet() {
  // Opening it asks again, and tells when that fails too.
  prepare(load).catch(() => {});
}

/** The share button of a post to swipe past. */
export async function sharePost(post: Post) {
  void openShareSheet(post);
  await tellBySheet(countShare(post));
}

async function openShareSheet(post: Post) {
  const reports = await openSheet<true>((close) => (
    <PostShareSheet post={post} onReport={() => close(true)} />
  ));
  if (reports) await reportPostFromShareSheet(post);
}

/** The share button of a card, and on a post's own page. */
export async function shareLinkOf(post: Post) {
  await shareOrCopy(post.shareLink);
  return countShare(post);
}
