import { openSheet } from '../../../../core/overlays/overlays';
import { openConnectedAccounts } from '../../domain/openConnectedAccounts';
import { RobloxUsernameSheet } from './RobloxUsernameSheet';

/** From there a link leads on to all accounts: a page, so the sheet goes first. */
export async function openRobloxUsername() {
  const wantsAll = await openSheet<true>((close) => (
    <RobloxUsernameSheet onClose={() => close()} onConnectAccounts={() => close(true)} />
  ));
  if (wantsAll) await openConnectedAccounts();
}
