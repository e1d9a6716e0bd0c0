import { makeDisplayableFailure } from '../../../core/displayableFailure';
import type { OperationFailure } from '../../../core/failure';
import { extractGraphQLErrorCode } from '../../../core/graphql/GraphQLFailure';
import { strings } from '../../../localization/strings';

/** Nobody hands out more rights than they have: trying again wouldn't help them. */
export const displayableRoleFailure = (failure: OperationFailure) =>
  makeDisplayableFailure(
    extractGraphQLErrorCode(failure) === 'PermissionDenied' ? strings().onlyOwnRights : undefined,
  );
