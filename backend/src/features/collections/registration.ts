import type { Feature } from '../Feature.ts';
import { collectionQueries } from './collectionQueries.ts';
import { changing } from './changing.ts';
import { addTownCollections } from './sample/townCollections.ts';

export const collectionsFeature: Feature = {
  resolvers: {
    collectionQueries,
    changing,
  },
  addToTown: addTownCollections,
};
