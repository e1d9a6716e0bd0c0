import { extractGraphQLErrorCode } from './GraphQLFailure';

/** Why there is nothing to show, or to change: it is no more, it is not for this person, or the answer didn't come. */
export type Problem = 'gone' | 'private' | 'notLoaded';

const refusals: Record<string, Problem> = { NotFound: 'gone', PermissionDenied: 'private' };

/** Only what didn't come is worth another try. */
export const problemOf = (failure: unknown): Problem =>
  refusals[extractGraphQLErrorCode(failure)] ?? 'notLoaded';
