import { makeDisplayableFailure } from '../../../core/displayableFailure';
import type { OperationFailure } from '../../../core/failure';
import { displayableFailureOf } from '../../../core/graphql/displayableFailureOf';
import { extractGraphQLErrorCode } from '../../../core/graphql/GraphQLFailure';
import { strings } from '../../../localization/strings';

/** Users can't give others rights that they don't have themselves. */
export const displayableRoleFailure = (failure: OperationFailure) =>
  extractGraphQLErrorCode(failure) === 'PermissionDenied'
    ? makeDisplayableFailure(strings().onlyOwnRights)
    : displayableFailureOf(failure);
