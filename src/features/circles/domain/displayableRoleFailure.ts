import type { OperationFailure } from '../../../core/failure';
import { displayableRefusal } from '../../../core/graphql/displayableRefusal';
import { strings } from '../../../localization/strings';

/** Nobody hands out more rights than they have. */
export const displayableRoleFailure = (failure: OperationFailure) =>
  displayableRefusal(failure, 'PermissionDenied', strings().onlyOwnRights);
