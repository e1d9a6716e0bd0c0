import { useSyncExternalStore } from 'react';
import { locate } from '../../dependency_injection/locator';
import { FeatureFlagsStore, isFeatureEnabled, type FeatureFlag } from './featureFlags';

/** Whether a feature is switched on, for views: they redraw when it is switched. */
export function useFeature(flag: FeatureFlag): boolean {
  const read = () => isFeatureEnabled(flag);
  return useSyncExternalStore(locate(FeatureFlagsStore).subscribe, read, read);
}
