import type { Feature } from '../Feature.ts';
import { looking } from './looking.ts';
import { sorting } from './sorting.ts';
import { addTownCollections } from './sample/townCollections.ts';

export const collectionsFeature: Feature = {
  answers: {
    looking,
    sorting,
  },
  addToTown: addTownCollections,
};
