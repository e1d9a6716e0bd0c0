import type { Feature } from '../Feature.ts';
import { addBreakfastThread } from './sample/breakfastThread.ts';
import { comments } from './comments.ts';
import { pinning } from './pinning.ts';
import { writing } from './writing.ts';

export const commentsFeature: Feature = {
  resolvers: {
    comments,
    pinning,
    writing,
  },
  addToTown: addBreakfastThread,
};
