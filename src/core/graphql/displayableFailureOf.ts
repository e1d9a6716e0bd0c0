import { strings } from '../../localization/strings';
import { makeDisplayableFailure } from '../displayableFailure';
import { problemOf } from './problemOf';

/**
 * The default error message for users. If another user has deleted the item or removed the permission, the message says
 * so, because trying again would not help.
 */
export function displayableFailureOf(failure: unknown) {
  const { noPermissionToDoThis, noLongerAvailable } = strings();
  const texts = { gone: noLongerAvailable, private: noPermissionToDoThis, notLoaded: undefined };
  return makeDisplayableFailure(texts[problemOf(failure)]);
}
