import { makeDisplayableFailure } from '../displayableFailure';
import type { OperationFailure } from '../failure';
import { extractGraphQLErrorCode } from './GraphQLFailure';

/** The message `why` for refusals with this code, where a retry would not help. Otherwise the general message. */
export const displayableRefusal = (failure: OperationFailure, code: string, why: string) =>
  makeDisplayableFailure(extractGraphQLErrorCode(failure) === code ? why : undefined);
