import { shareOrCopy } from '../../../core/overlays/shareOrCopy';
import type { Circle } from './circle';
import { trackCircleEvent } from './circleEvents';

export async function shareCircle(circle: Circle) {
  await shareOrCopy(circle.shareLink);
  trackCircleEvent('Circle Shared', circle);
}
