import type { ComponentType } from 'react';
import { FirstParts } from './FirstParts';
import { OnboardingParts } from './OnboardingParts';
import { SmallParts } from './SmallParts';

/** What `/components` shows, a tab each. A group fills the page and scrolls by itself. */
export const groups: Readonly<Record<string, ComponentType>> = {
  first: FirstParts,
  small: SmallParts,
  onboarding: OnboardingParts,
};
