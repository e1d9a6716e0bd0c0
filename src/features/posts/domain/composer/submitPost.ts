import { Keyboard } from 'react-native';
import { openPage } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import { openCircleDetails } from '../../../circles/domain/openCircleDetails';
import type { ComposedPostContent } from '../composedPost';
import { publishPost } from './publishPost';

/** Sends a finished post into the circle that the composer was opened for and shows that circle, or lets its author choose. */
export function submitPost(circleId: Id, content: ComposedPostContent) {
  // It would stay up and cover the circles to choose from.
  Keyboard.dismiss();
  if (!circleId) return void openPage('PostTo', { content });
  publishPost(circleId, content);
  void openCircleDetails(circleId);
}
