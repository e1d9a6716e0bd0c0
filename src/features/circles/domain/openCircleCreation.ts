import { isFeatureEnabled } from '../../../core/feature_flags/featureFlags';
import { closeAllPages, openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';
import { publishPost } from '../../posts/domain/composer/publishPost';
import type { PostType } from '../../posts/domain/post';
import { openCircleDetails } from './openCircleDetails';

/** A circle that has just been made, and the kind of the post that it was made for. */
export interface MadeCircle {
  readonly circleId: Id;
  readonly postKind?: PostType;
}

/** Makes a circle, for a post that was written first or on its own. Ends when the person is back. */
export const openCircleCreation = (postKind?: PostType) => openPage('CreateCircle', { postKind });

/** Leads on once the circle stands. */
export const goOnWithCreation = (circle: MadeCircle) => void openPage(firstPageAfter(), circle);

function firstPageAfter() {
  if (isFeatureEnabled('areSeedsEnabled')) return 'NewCircleSeeds';
  return isFeatureEnabled('seedsTutorialAfterCircleCreation') ? 'SeedsTutorial' : 'CircleCreated';
}

/** Leads from the last page of the creation to what it was begun for: the post, or the circle itself. */
export function finishCircleCreation({ circleId, postKind }: MadeCircle) {
  if (postKind) return publishPost(circleId, postKind);
  closeAllPages();
  void openCircleDetails(circleId);
}
