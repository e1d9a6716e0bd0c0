import { openSheet } from '../../../../core/overlays/overlays';
import { openConnectedAccounts } from '../../domain/openConnectedAccounts';
import { RobloxUsernameSheet } from './RobloxUsernameSheet';

/** Opens the sheet for the Roblox username. It closes before its link opens the page with all accounts. */
export async function openRobloxUsername() {
  const wantsAllAccounts = await openSheet<true>((close) => (
    <RobloxUsernameSheet onClose={() => close()} onConnectAccounts={() => close(true)} />
  ));
  if (wantsAllAccounts) await openConnectedAccounts();
}
