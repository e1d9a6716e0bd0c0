import { trackAnalyticsEvent } from '../../../core/analytics/events';
import type { OperationFailure } from '../../../core/failure';
import { displayableRefusal } from '../../../core/graphql/displayableRefusal';
import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { success, successOrNull } from '../../../core/result';
import { strings } from '../../../localization/strings';
import { getLinkedAccounts, linkRobloxAccountSimplified } from '../data/linkedAccountsRepository';

/** Links a Roblox username to the profile, without checking that it is the user's own. */
export async function linkRobloxUsername(typedName: string, type: 'onboarding' | 'profile') {
  const username = typedName.trim();
  const result = await checkAfterLostResponse(linkRobloxAccountSimplified(username), async () =>
    successOrNull(await getLinkedAccounts())?.roblox?.username === username ? success(undefined) : undefined,
  );
  const status = 'value' in result ? 'success' : 'fail';
  trackAnalyticsEvent('Roblox Linked', { type, roblox_name: username, status });
  return result;
}

export const displayableRobloxFailure = (failure: OperationFailure) =>
  displayableRefusal(failure, 'PermissionDenied', strings().robloxUsernameChangeWait);
