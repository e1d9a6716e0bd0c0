import { pushNavigationTarget } from '../../../core/live/pushNavigationTarget';
import { leadsSomewhere } from '../../../core/navigation/linkTargets';
import type { InAppNotification } from './inAppNotification';

/** Where a tap on a notification leads; undefined where there is no page for it. */
export function targetOf({ type, from, source, subSource }: InAppNotification) {
  const target = pushNavigationTarget({
    action: type,
    fromId: from.id,
    sourceId: source.id,
    subSourceId: subSource.id,
  });
  return target && leadsSomewhere(target) ? target : undefined;
}
