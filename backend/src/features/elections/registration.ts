/*
 * Plugs the voting resolvers and the sample election into the backend.
 */
import type { Feature } from '../Feature.ts';
import { addNightSkyElection } from './sample/nightSkyElection.ts';
import { voting } from './voting.ts';

export const electionsFeature: Feature = {
  resolvers: {
    voting,
  },
  addToTown: addNightSkyElection,
};
