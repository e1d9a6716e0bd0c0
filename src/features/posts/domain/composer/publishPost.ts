import { trackAnalyticsEvent } from '../../../../core/analytics/events';
import { closeAllPages } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import { DraftTexts } from '../../../../core/session/DraftTexts';
import { locate } from '../../../../dependency_injection/locator';
import type { PostType } from '../post';
import { PostUploadQueue } from '../PostUploadQueue';
import { PostDraft } from './PostDraft';

/** The storage key for the type and circle of the post being uploaded. Its content is in the draft. */
const interruptedPostKey = 'post on its way';

/** Posts the draft of this type in the circle or, without one, on the user's profile. Returns to the main page. */
export function publishPost(circleId: Id, kind: PostType) {
  const [draft, queue] = [locate(PostDraft), locate(PostUploadQueue)];
  const content = draft.compose(kind);
  // The browser's forward button can reopen this page. If the post was published, the draft is empty, and there is
  // nothing to send. If publishing failed, the draft still has its content and is sent again below.
  if (!content) return closeAllPages();
  queue.dropFailed();
  // Ignore the second of two quick taps.
  if (queue.value.length > 0) return;
  const requestId = draft.requestIdFor(content.type, circleId);
  trackAnalyticsEvent('Post Created', { post_type: content.type });
  locate(DraftTexts).save(interruptedPostKey, `${content.type} ${circleId}`);
  clearDraftOnceSent(requestId);
  queue.enqueue({ requestId, circleId, content });
  closeAllPages();
}

/** Restores a post whose upload was interrupted when the app closed. It is shown as failed, to be retried. */
export async function showInterruptedPost() {
  const queue = locate(PostUploadQueue);
  const mustRestore = () => locate(DraftTexts).get(interruptedPostKey) !== '' && queue.value.length === 0;
  if (!mustRestore()) return;
  const draft = locate(PostDraft);
  await draft.untilFilesLoaded;
  // The user may have opened the draft in the meantime.
  if (!mustRestore()) return;
  const [type, circleId = ''] = locate(DraftTexts).get(interruptedPostKey).split(' ');
  const content = draft.compose(type as PostType);
  if (!content) return forgetInterruptedPost();
  const requestId = draft.requestIdFor(content.type, circleId);
  clearDraftOnceSent(requestId);
  queue.addInterrupted({ requestId, circleId, content });
}

/** Called when the user continues with the draft, so that the interrupted post isn't restored. */
export const forgetInterruptedPost = () => locate(DraftTexts).save(interruptedPostKey, '');

/** Clears the draft once the post is published. Until then a failed post can be corrected, even after a restart. */
function clearDraftOnceSent(requestId: Id) {
  const [draft, queue] = [locate(PostDraft), locate(PostUploadQueue)];
  const unsubscribe = queue.subscribe((posts) => {
    const queuedPost = posts.find(({ post }) => post.requestId === requestId);
    if (queuedPost?.status.kind === 'success') draft.clearPosted(queuedPost.post.content);
    if (queuedPost?.status.kind === 'inProgress' || queuedPost?.status.kind === 'failed') return;
    unsubscribe();
    forgetInterruptedPost();
  });
}
