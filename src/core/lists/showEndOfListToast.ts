import { strings } from '../../localization/strings';
import { showToast } from '../overlays/showToast';

const pause = 3000;
let toldAt = -pause;

/** Shows a toast if the user pulls a list past its last row. Not repeated while the pull continues. */
export function showEndOfListToast() {
  if (performance.now() - toldAt < pause) return;
  toldAt = performance.now();
  void showToast({ icon: '🙈', text: strings().reachedEndOfList });
}
