import type { OperationFailure } from '../../../core/failure';
import { displayableRefusal } from '../../../core/graphql/displayableRefusal';
import { strings } from '../../../localization/strings';

/** Only those who are banned from a circle are refused. */
export const displayableJoinFailure = (failure: OperationFailure) =>
  displayableRefusal(failure, 'PermissionDenied', strings().youAreBanned);
