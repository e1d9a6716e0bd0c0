import { makeDisplayableFailure } from '../../../core/displayableFailure';
import type { OperationFailure } from '../../../core/failure';
import { extractGraphQLErrorCode } from '../../../core/graphql/GraphQLFailure';
import { strings } from '../../../localization/strings';

/** Only those who are banned from a circle are refused: trying again wouldn't help them. */
export const displayableJoinFailure = (failure: OperationFailure) =>
  makeDisplayableFailure(
    extractGraphQLErrorCode(failure) === 'PermissionDenied' ? strings().youAreBanned : undefined,
  );
