/*
 * Bundles the resolvers for reading, writing and pinning comments with the scenario that adds the
 * breakfast thread to the town.
 */
import type { Feature } from '../Feature.ts';
import { addBreakfastThread } from './sample/breakfastThread.ts';
import { comments } from './comments.ts';
import { pinningComments } from './pinningComments.ts';
import { writingComments } from './writingComments.ts';

export const commentsFeature: Feature = {
  resolvers: {
    comments,
    pinningComments,
    writingComments,
  },
  addToTown: addBreakfastThread,
};
