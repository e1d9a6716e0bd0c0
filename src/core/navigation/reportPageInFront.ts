import { logFirebaseAnalyticsEvent } from '../analytics/events';
import { navigationRef } from './navigation';

let reported = '';

/** Tells the analytics which page covers the app. To be called on each change of the state. */
export function reportPageInFront() {
  const { routes, index } = navigationRef.getRootState();
  const { key, name } = routes[index]!;
  if (key === reported) return;
  reported = key;
  logFirebaseAnalyticsEvent('screen_view', { screen_name: name });
}
