import { makeDisplayableFailure } from '../displayableFailure';
import type { OperationFailure } from '../failure';
import { extractGraphQLErrorCode } from './GraphQLFailure';

/** Tells why the back end refused with this code, where trying again wouldn't help. All else just went wrong. */
export const displayableRefusal = (failure: OperationFailure, code: string, why: string) =>
  makeDisplayableFailure(extractGraphQLErrorCode(failure) === code ? why : undefined);
