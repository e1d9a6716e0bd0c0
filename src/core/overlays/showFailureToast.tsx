import { OmbrelToastPill } from 'ombrel_ui_components/src/signs/OmbrelToastPill';
import { makeDisplayableFailure } from '../displayableFailure';
import { showOverlayToast } from './overlays';

/** Says that a tap came to nothing, without standing in the way. After a request `tellByToast` does it. */
export const showFailureToast = ({ message } = makeDisplayableFailure()) =>
  showOverlayToast(<OmbrelToastPill text={message} shake />);
