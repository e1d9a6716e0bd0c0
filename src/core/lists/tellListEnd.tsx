import { OmbrelToastPill } from 'ombrel_ui_components/src/signs/OmbrelToastPill';
import { strings } from '../../localization/strings';
import { showOverlayToast } from '../overlays/overlays';

const pause = 3000;
let toldAt = -pause;

/** Answers somebody who pulls a list past its last row; not again while they go on pulling. */
export function tellListEnd() {
  if (performance.now() - toldAt < pause) return;
  toldAt = performance.now();
  void showOverlayToast(<OmbrelToastPill icon="🙈" text={strings().reachedEndOfList} />);
}
