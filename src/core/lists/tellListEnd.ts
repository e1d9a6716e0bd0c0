import { strings } from '../../localization/strings';
import { showToast } from '../overlays/showToast';

const pause = 3000;
let toldAt = -pause;

/** Answers somebody who pulls a list past its last row; not again while they go on pulling. */
export function tellListEnd() {
  if (performance.now() - toldAt < pause) return;
  toldAt = performance.now();
  void showToast({ icon: '🙈', text: strings().reachedEndOfList });
}
