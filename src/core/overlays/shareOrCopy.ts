import { strings } from '../../localization/strings';
import { shareText } from '../device/shareText';
import { showFailureToast } from './showFailureToast';
import { showToast } from './showToast';

/** Hands a text to the share sheet of the phone. A browser without one copies it, which nobody would notice untold. */
export async function shareOrCopy(text: string) {
  const outcome = await shareText(text);
  if (outcome === 'copied') void showToast({ icon: '📋', text: strings().copiedState });
  if (outcome === 'failed') void showFailureToast();
  return outcome;
}
