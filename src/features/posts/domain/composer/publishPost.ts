import { trackAnalyticsEvent } from '../../../../core/analytics/events';
import { closeAllPages } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import type { ComposedPostContent } from '../composedPost';
import { PostUploadQueue } from '../PostUploadQueue';
import { PostDraft } from './PostDraft';

/** Hands a post over to be sent, and leads back to the main page. Without a circle it goes on the person's profile. */
export function publishPost(circleId: Id, content: ComposedPostContent) {
  const [draft, queue] = [locate(PostDraft), locate(PostUploadQueue)];
  // The second of two quick taps.
  if (queue.value.length > 0) return;
  const requestId = draft.requestIdFor(circleId);
  trackAnalyticsEvent('Post Created', { post_type: content.type });
  // What can't be sent is still there to be mended, also after a new start.
  const stop = queue.subscribe((posts) => {
    const sent = posts.find(({ post }) => post.requestId === requestId);
    if (sent?.status.kind === 'success') draft.clearPosted(content.type);
    if (sent?.status.kind !== 'inProgress' && sent?.status.kind !== 'failed') stop();
  });
  queue.enqueue({ requestId, circleId, content });
  closeAllPages();
}
