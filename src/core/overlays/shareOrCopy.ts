import { strings } from '../../localization/strings';
import { shareText } from '../device/shareText';
import { showFailureToast } from './showFailureToast';
import { showToast } from './showToast';

/** Opens the device's share sheet for a text. In a browser without one, copies the text and shows a toast. */
export async function shareOrCopy(text: string) {
  const outcome = await shareText(text);
  if (outcome === 'copied') void showToast({ icon: '📋', text: strings().copiedState });
  if (outcome === 'failed') void showFailureToast();
  return outcome;
}
