import { strings } from '../../localization/strings';
import { makeDisplayableFailure } from '../displayableFailure';
import { OperationFailure } from '../failure';
import { extractGraphQLErrorCode } from './GraphQLFailure';

/**
 * Tells why the back end refused, where trying again wouldn't help: others may have deleted meanwhile what is on the page,
 * or taken the right to it away. A code can mean something of its own in one place. All else just went wrong.
 */
export function displayableRefusal(failure: unknown, code = '', why?: string) {
  const { noPermissionToDoThis, noLongerAvailable, notAccepted } = strings();
  const reasons: Record<string, string | undefined> = {
    PermissionDenied: noPermissionToDoThis,
    NotFound: noLongerAvailable,
    // Somebody blocks the person, or a circle doesn't want to read one of the words.
    FailedPrecondition: notAccepted,
    [code]: why,
  };
  return makeDisplayableFailure(
    failure instanceof OperationFailure ? reasons[extractGraphQLErrorCode(failure)] : undefined,
  );
}
