import { logFirebaseAnalyticsEvent } from '../analytics/events';
import { navigationRef } from './navigation';

let reported = '';

/** Tells the analytics which page covers the app. To be called on each change of the state. */
export function reportPageInFront() {
  const state = navigationRef.getRootState();
  const page = state?.routes[state.index];
  if (!page || page.key === reported) return;
  reported = page.key;
  logFirebaseAnalyticsEvent('screen_view', { screen_name: page.name });
}
