import { isFeatureEnabled } from '../../../core/feature_flags/featureFlags';
import { closeAllPages, openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';
import { publishPost } from '../../posts/domain/composer/publishPost';
import type { PostType } from '../../posts/domain/post';
import { openCircleDetails } from './openCircleDetails';

/** A new circle, and the type of the post that it was created for, if any. */
export interface CreatedCircle {
  readonly circleId: Id;
  readonly postKind?: PostType;
}

/** Opens the creation of a circle, with `postKind` if it is for an unsent post. Resolves when the user returns. */
export const openCircleCreation = (postKind?: PostType) => openPage('CreateCircle', { postKind });

/** Opens the next step after the circle was created. */
export const openNextCreationStep = (circle: CreatedCircle) => void openPage(nextCreationStep(), circle);

function nextCreationStep() {
  if (isFeatureEnabled('areSeedsEnabled')) return 'NewCircleSeeds';
  return isFeatureEnabled('seedsTutorialAfterCircleCreation') ? 'SeedsTutorial' : 'CircleCreated';
}

/** Called after the last step. Publishes the post that the circle was created for, or opens the circle. */
export function finishCircleCreation({ circleId, postKind }: CreatedCircle) {
  if (postKind) return publishPost(circleId, postKind);
  closeAllPages();
  void openCircleDetails(circleId);
}
