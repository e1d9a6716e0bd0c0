import { pushNavigationTarget } from '../../../core/live/pushNavigationTarget';
import { hasPageForLink } from '../../../core/navigation/linkTargets';
import type { InAppNotification } from './inAppNotification';

/** Returns what a tap on a notification opens; undefined if the app has no page for it. */
export function getNotificationTarget({ type, from, source, subSource }: InAppNotification) {
  const target = pushNavigationTarget({
    action: type,
    fromId: from.id,
    sourceId: source.id,
    subSourceId: subSource.id,
  });
  return target && hasPageForLink(target) ? target : undefined;
}
