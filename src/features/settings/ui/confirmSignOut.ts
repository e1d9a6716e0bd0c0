import { logTap } from '../../../core/analytics/events';
import { askBefore } from '../../../core/overlays/askBefore';
import { strings } from '../../../localization/strings';
import { signOut } from '../../sign_in/domain/endSession';

export async function confirmSignOut() {
  const texts = strings();
  const { yesSignOut: deed, signOut: title, signOutConfirm: text } = texts;
  if (!(await askBefore({ deed, title, text }))) return;
  logTap('settings_sign_out_tap');
  await signOut();
}
