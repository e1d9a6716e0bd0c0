import { useSyncExternalStore } from 'react';
import { locate } from '../../dependency_injection/locator';
import { FeatureFlagsStore, isFeatureEnabled, type FeatureFlag } from './featureFlags';

/** Returns whether a feature is on, and re-renders the view when that changes. */
export function useFeature(flag: FeatureFlag): boolean {
  const read = () => isFeatureEnabled(flag);
  return useSyncExternalStore(locate(FeatureFlagsStore).subscribe, read, read);
}
