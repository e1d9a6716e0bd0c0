/*
 * Bundles the three groups of onboarding resolvers with the sample interests, which addToTown
 * writes into the data it gets.
 */
import type { Feature } from '../Feature.ts';
import { interests } from './interests.ts';
import { appLanguages } from './languages.ts';
import { recommendingUsers } from './recommendingUsers.ts';
import { addSampleInterests } from './sample/sampleInterests.ts';

export const onboardingFeature: Feature = {
  resolvers: {
    interests,
    appLanguages,
    recommendingUsers,
  },
  addToTown: ({ data }) => addSampleInterests(data),
};
