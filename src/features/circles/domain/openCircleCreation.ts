import { isFeatureEnabled } from '../../../core/feature_flags/featureFlags';
import { closeAllPages, openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';
import type { ComposedPostContent } from '../../posts/domain/composedPost';
import { publishPost } from '../../posts/domain/composer/publishPost';
import { openCircleDetails } from './openCircleDetails';

/** A circle that has just been made, and the post that it was made for. */
export interface MadeCircle {
  readonly circleId: Id;
  readonly content?: ComposedPostContent;
}

/** Makes a circle, for a post that was written first or on its own. Ends when the person is back. */
export const openCircleCreation = (content?: ComposedPostContent) => openPage('CreateCircle', { content });

/** Leads on once the circle stands. */
export const goOnWithCreation = (circle: MadeCircle) => void openPage(firstPageAfter(), circle);

function firstPageAfter() {
  if (isFeatureEnabled('areSeedsEnabled')) return 'NewCircleSeeds';
  return isFeatureEnabled('seedsTutorialAfterCircleCreation') ? 'SeedsTutorial' : 'CircleCreated';
}

/** Leads from the last page of the creation to what it was begun for: the post, or the circle itself. */
export function finishCircleCreation({ circleId, content }: MadeCircle) {
  if (content) return publishPost(circleId, content);
  closeAllPages();
  void openCircleDetails(circleId);
}
