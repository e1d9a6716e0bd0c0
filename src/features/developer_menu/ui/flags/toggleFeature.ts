import {
  isFeatureEnabled,
  switchFeature,
  type FeatureFlag,
} from '../../../../core/feature_flags/featureFlags';
import { showFailureSheet } from '../../../../core/overlays/overlays';

/** Toggles the current value. The switch may still show the old one, and a quick second tap must undo the first. */
export function toggleFeature(flag: FeatureFlag) {
  if ('failure' in switchFeature(flag, !isFeatureEnabled(flag))) void showFailureSheet();
}
