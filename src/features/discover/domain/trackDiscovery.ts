import { trackAnalyticsEvent } from '../../../core/analytics/events';
import type { Id } from '../../../core/paging';

const track = (discovery_view: string, properties: Record<string, string>) =>
  trackAnalyticsEvent('Discovery View All', { discovery_view, ...properties });

/** Tracks what the user opens from the Discover tab. */
export const trackDiscovery = {
  viewAll: (section: 'pods' | 'circles') => track('view_all', { pod_id: section }),
  pod: (podId: Id) => track('pod', { pod_id: podId }),
  circle: (circleId: Id) => track('circle', { circle_id: circleId }),
};
