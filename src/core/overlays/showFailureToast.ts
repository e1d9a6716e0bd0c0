import { makeDisplayableFailure } from '../displayableFailure';
import { showToast } from './showToast';

/** Says that a tap came to nothing, without standing in the way. After a request `tellByToast` does it. */
export const showFailureToast = ({ message } = makeDisplayableFailure()) =>
  showToast({ text: message, shake: true });
