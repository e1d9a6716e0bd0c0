import { pushNavigationTarget } from '../../../core/live/pushNavigationTarget';
import { DeepLinkHandler } from '../../../core/navigation/DeepLinkHandler';
import { locate } from '../../../dependency_injection/locator';
import type { InAppNotification } from './inAppNotification';

/** Where a tap on a notification leads; undefined where there is no page for it. */
export function targetOf({ type, from, source, subSource }: InAppNotification) {
  const target = pushNavigationTarget({
    action: type,
    fromId: from.id,
    sourceId: source.id,
    subSourceId: subSource.id,
  });
  return target && locate(DeepLinkHandler).leadsSomewhere(target) ? target : undefined;
}
