import { trackAnalyticsEvent } from '../../../../core/analytics/events';
import { closeAllPages } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import { KeptTexts } from '../../../../core/session/KeptTexts';
import { locate } from '../../../../dependency_injection/locator';
import type { PostType } from '../post';
import { PostUploadQueue } from '../PostUploadQueue';
import { PostDraft } from './PostDraft';

/** Names the kind and the circle of the post that is on its way: the rest lies in the draft. */
const place = 'post on its way';

/**
 * Hands the post of this kind over to be sent, as it stands in the draft, and leads back to the main page. Without a circle it
 * goes on the person's profile.
 */
export function publishPost(circleId: Id, kind: PostType) {
  const [draft, queue] = [locate(PostDraft), locate(PostUploadQueue)];
  const content = draft.compose(kind);
  // It has been sent, and a browser's way forward led here once more, as it does after a failure.
  if (!content) return closeAllPages();
  queue.dropFailed();
  // The second of two quick taps.
  if (queue.value.length > 0) return;
  const requestId = draft.requestIdFor(content.type, circleId);
  trackAnalyticsEvent('Post Created', { post_type: content.type });
  locate(KeptTexts).keep(place, `${content.type} ${circleId}`);
  clearOnceSent(requestId);
  queue.enqueue({ requestId, circleId, content });
  closeAllPages();
}

/** Brings back a post whose upload ended with the app, as one that failed: it may go out with a tap. */
export async function showInterruptedPost() {
  const queue = locate(PostUploadQueue);
  const isWaiting = () => locate(KeptTexts).at(place) !== '' && queue.value.length === 0;
  if (!isWaiting()) return;
  const draft = locate(PostDraft);
  await draft.filesRead;
  // Somebody may have begun to go on with the draft.
  if (!isWaiting()) return;
  const [type, circleId = ''] = locate(KeptTexts).at(place).split(' ');
  const content = draft.compose(type as PostType);
  if (!content) return forgetInterruptedPost();
  const requestId = draft.requestIdFor(content.type, circleId);
  clearOnceSent(requestId);
  queue.addInterrupted({ requestId, circleId, content });
}

/** Somebody goes on with the draft instead. */
export const forgetInterruptedPost = () => locate(KeptTexts).keep(place, '');

/** What can't be sent is still there to be mended, also after a new start. */
function clearOnceSent(requestId: Id) {
  const [draft, queue] = [locate(PostDraft), locate(PostUploadQueue)];
  const stop = queue.subscribe((posts) => {
    const sent = posts.find(({ post }) => post.requestId === requestId);
    if (sent?.status.kind === 'success') draft.clearPosted(sent.post.content);
    if (sent?.status.kind === 'inProgress' || sent?.status.kind === 'failed') return;
    stop();
    forgetInterruptedPost();
  });
}
