import type { OperationFailure } from '../../../core/failure';
import { displayableRefusal } from '../../../core/graphql/displayableRefusal';
import { strings } from '../../../localization/strings';

/** The back end refuses a join only if the user is banned. */
export const displayableJoinFailure = (failure: OperationFailure) =>
  displayableRefusal(failure, 'PermissionDenied', strings().youAreBanned);
