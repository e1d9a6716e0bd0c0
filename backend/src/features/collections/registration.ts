import type { Feature } from '../Feature.ts';
import { reading } from './reading.ts';
import { changing } from './changing.ts';
import { addTownCollections } from './sample/townCollections.ts';

export const collectionsFeature: Feature = {
  resolvers: {
    reading,
    changing,
  },
  addToTown: addTownCollections,
};
