import { logTap } from '../../../core/analytics/events';
import { askToConfirm } from '../../../core/overlays/askToConfirm';
import { strings } from '../../../localization/strings';
import { signOut } from '../../sign_in/domain/endSession';

export async function confirmSignOut() {
  const texts = strings();
  const { yesSignOut: confirmLabel, signOut: title, signOutConfirm: text } = texts;
  if (!(await askToConfirm({ confirmLabel, title, text }))) return;
  logTap('settings_sign_out_tap');
  await signOut();
}
