import type { Feature } from '../Feature.ts';
import { interests } from './interests.ts';
import { languagesOfTheApp } from './languages.ts';
import { recommendingUsers } from './recommendingUsers.ts';
import { addSampleInterests } from './sample/sampleInterests.ts';

export const onboardingFeature: Feature = {
  resolvers: {
    interests,
    languagesOfTheApp,
    recommendingUsers,
  },
  addToTown: ({ data }) => addSampleInterests(data),
};
