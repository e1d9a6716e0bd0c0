import { strings } from '../../localization/strings';
import { makeDisplayableFailure } from '../displayableFailure';
import { OperationFailure } from '../failure';
import { extractGraphQLErrorCode } from './GraphQLFailure';

/**
 * What people read where nobody has more to say. Others may have deleted meanwhile what is on the page, or taken the right
 * to it away: trying again wouldn't help then.
 */
export function displayableFailureOf(failure: unknown) {
  const { noPermissionToDoThis, noLongerAvailable } = strings();
  const code = failure instanceof OperationFailure ? extractGraphQLErrorCode(failure) : '';
  if (code === 'PermissionDenied') return makeDisplayableFailure(noPermissionToDoThis);
  return makeDisplayableFailure(code === 'NotFound' ? noLongerAvailable : undefined);
}
