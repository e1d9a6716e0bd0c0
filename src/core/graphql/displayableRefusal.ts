import { makeDisplayableFailure } from '../displayableFailure';
import type { OperationFailure } from '../failure';
import { extractGraphQLErrorCode } from './GraphQLFailure';

/**
 * Returns an error with this message if the back end refused with this error code, because a retry would not help.
 * Otherwise returns the general error message.
 */
export const displayableRefusal = (failure: OperationFailure, code: string, message: string) =>
  makeDisplayableFailure(extractGraphQLErrorCode(failure) === code ? message : undefined);
