/*
 * Bundles the collection resolvers with the scenario that adds sample collections to the town, as
 * one feature.
 */
import type { Feature } from '../Feature.ts';
import { collectionQueries } from './collectionQueries.ts';
import { editingCollections } from './editingCollections.ts';
import { addTownCollections } from './sample/townCollections.ts';

export const collectionsFeature: Feature = {
  resolvers: {
    collectionQueries,
    editingCollections,
  },
  addToTown: addTownCollections,
};
