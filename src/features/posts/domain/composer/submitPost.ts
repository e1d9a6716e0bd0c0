import { Keyboard } from 'react-native';
import { openPage } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import { openCircleDetails } from '../../../circles/domain/openCircleDetails';
import type { PostType } from '../post';
import { publishPost } from './publishPost';

/**
 * Sends the finished post of this kind into the circle that the composer was opened for and shows that circle, or lets its
 * author choose.
 */
export function submitPost(circleId: Id, kind: PostType) {
  // It would stay up and cover the circles to choose from.
  Keyboard.dismiss();
  if (!circleId) return void openPage('PostTo', { kind });
  publishPost(circleId, kind);
  void openCircleDetails(circleId);
}
