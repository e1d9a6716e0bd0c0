import type { OperationFailure } from '../failure';
import { extractGraphQLErrorCode } from './GraphQLFailure';

/** Why a page has nothing to show: it is no more, it is for the members of its circle, or it didn't come. */
export type Problem = 'gone' | 'private' | 'notLoaded';

const refusals: Record<string, Problem> = { NotFound: 'gone', PermissionDenied: 'private' };

/** Only what didn't come is worth another try. */
export const problemOf = (failure: OperationFailure): Problem =>
  refusals[extractGraphQLErrorCode(failure)] ?? 'notLoaded';
