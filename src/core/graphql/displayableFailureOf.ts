import { strings } from '../../localization/strings';
import { makeDisplayableFailure } from '../displayableFailure';
import { problemOf } from './problemOf';

/**
 * What people read where nobody has more to say. Others may have deleted meanwhile what is on the page, or taken the right
 * to it away: trying again wouldn't help then.
 */
export function displayableFailureOf(failure: unknown) {
  const { noPermissionToDoThis, noLongerAvailable } = strings();
  const texts = { gone: noLongerAvailable, private: noPermissionToDoThis, notLoaded: undefined };
  return makeDisplayableFailure(texts[problemOf(failure)]);
}
