/*
 * Offers the resolvers of `files.ts` to the backend as one feature.
 */
import type { Feature } from '../Feature.ts';
import { files } from './files.ts';

export const filesFeature: Feature = {
  resolvers: {
    files,
  },
};
