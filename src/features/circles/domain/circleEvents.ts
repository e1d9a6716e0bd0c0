import { trackAnalyticsEvent } from '../../../core/analytics/events';
import type { Circle } from './circle';

type CircleEvent =
  | 'Circle Viewed'
  | 'Circle Joined'
  | 'Circle Trending Switched'
  | 'Circle Shared'
  | 'Circle Reported';

export const trackCircleEvent = (
  name: CircleEvent,
  circle: Partial<Pick<Circle, 'id' | 'name' | 'shareLink'>>,
  extraProperties: Parameters<typeof trackAnalyticsEvent>[1] = {},
) =>
  trackAnalyticsEvent(name, {
    circle_name: circle.name ?? null,
    circle_id: circle.id ?? null,
    share_link: circle.shareLink ?? null,
    ...extraProperties,
  });
