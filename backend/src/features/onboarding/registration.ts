import type { Feature } from '../Feature.ts';
import { languagesOfTheApp } from './languages.ts';

export const onboardingFeature: Feature = {
  answers: {
    languagesOfTheApp,
  },
};
