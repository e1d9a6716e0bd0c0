import {
  isFeatureEnabled,
  switchFeature,
  type FeatureFlag,
} from '../../../../core/feature_flags/featureFlags';
import { showFailureSheet } from '../../../../core/overlays/overlays';

/** Starts from what holds now, not from what the switch showed: a second quick tap would undo nothing. */
export function toggleFeature(flag: FeatureFlag) {
  if ('failure' in switchFeature(flag, !isFeatureEnabled(flag))) void showFailureSheet();
}
