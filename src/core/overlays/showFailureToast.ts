import { makeDisplayableFailure } from '../displayableFailure';
import { showToast } from './showToast';

/** Shows an error toast. For a failed request, use `withFailureToast` instead. */
export const showFailureToast = ({ message } = makeDisplayableFailure()) =>
  showToast({ text: message, shake: true });
