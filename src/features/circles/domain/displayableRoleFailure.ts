import { makeDisplayableFailure } from '../../../core/displayableFailure';
import type { OperationFailure } from '../../../core/failure';
import { displayableFailureOf } from '../../../core/graphql/displayableFailureOf';
import { extractGraphQLErrorCode } from '../../../core/graphql/GraphQLFailure';
import { strings } from '../../../localization/strings';

/** Nobody hands out more rights than they have. */
export const displayableRoleFailure = (failure: OperationFailure) =>
  extractGraphQLErrorCode(failure) === 'PermissionDenied'
    ? makeDisplayableFailure(strings().onlyOwnRights)
    : displayableFailureOf(failure);
