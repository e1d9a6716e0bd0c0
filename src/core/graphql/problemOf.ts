import { extractGraphQLErrorCode } from './GraphQLFailure';

/** Why an item cannot be shown or changed: it no longer exists, the user has no access, or loading failed. */
export type Problem = 'gone' | 'private' | 'notLoaded';

const refusals: Record<string, Problem> = { NotFound: 'gone', PermissionDenied: 'private' };

/** Only `notLoaded` is worth a retry. */
export const problemOf = (failure: unknown): Problem =>
  refusals[extractGraphQLErrorCode(failure)] ?? 'notLoaded';
