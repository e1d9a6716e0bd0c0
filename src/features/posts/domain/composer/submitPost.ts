import { Keyboard } from 'react-native';
import { openPage } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import { openCircleDetails } from '../../../circles/domain/openCircleDetails';
import type { PostType } from '../post';
import { publishPost } from './publishPost';

/**
 * Publishes the drafted post of this type in the composer's circle and opens that circle. If the composer was opened
 * without a circle, opens the page where the author chooses one.
 */
export function submitPost(circleId: Id, kind: PostType) {
  // An open keyboard would cover the circles to choose from.
  Keyboard.dismiss();
  if (!circleId) return void openPage('PostTo', { kind });
  publishPost(circleId, kind);
  void openCircleDetails(circleId);
}
