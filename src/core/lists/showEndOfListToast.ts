import { strings } from '../../localization/strings';
import { showToast } from '../overlays/showToast';

const minInterval = 3000;
let lastShownAt = -minInterval;

/** Shows a toast if the user pulls a list past its last row. Not repeated while the pull continues. */
export function showEndOfListToast() {
  if (performance.now() - lastShownAt < minInterval) return;
  lastShownAt = performance.now();
  void showToast({ icon: '🙈', text: strings().reachedEndOfList });
}
