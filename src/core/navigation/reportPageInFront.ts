import { logFirebaseAnalyticsEvent } from '../analytics/events';
import { navigationRef } from './navigation';

let reportedKey = '';

/**
 * Reports the visible page to analytics. All tabs of the main page count as one page. Call it after each change of the
 * navigation state.
 */
export function reportPageInFront() {
  const state = navigationRef.getRootState();
  const page = state?.routes[state.index];
  if (!page || page.key === reportedKey) return;
  reportedKey = page.key;
  logFirebaseAnalyticsEvent('screen_view', { screen_name: page.name });
}
