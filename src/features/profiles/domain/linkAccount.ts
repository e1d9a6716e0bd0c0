import { failureOf, type OperationFailure } from '../../../core/failure';
import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { logError } from '../../../core/logging/logger';
import { failed, success, successOrNull, type Result } from '../../../core/result';
import { authorizeDiscord, authorizeRoblox } from '../../sign_in/domain/authorize';
import * as repository from '../data/linkedAccountsRepository';
import type { LinkedAccount, SocialNetworkType } from './linkedAccount';

export { getLinkedAccounts } from '../data/linkedAccountsRepository';

const authorize = { discord: authorizeDiscord, roblox: authorizeRoblox };
const find = async (type: SocialNetworkType) => successOrNull(await repository.getLinkedAccounts())?.[type];

/** Links an account at another service, after a sign-in there. Returns undefined if the user cancels. */
export async function linkAccount(
  type: SocialNetworkType,
): Promise<Result<OperationFailure, LinkedAccount | undefined>> {
  try {
    const permission = await authorize[type]();
    if (!permission) return success(undefined);
    return await checkAfterLostResponse(repository.linkAccount[type](permission), async () => {
      const linked = await find(type);
      return linked && success(linked);
    });
  } catch (error) {
    logError(error, 'linking an account');
    return failed(failureOf('LinkAccountFailure')(error));
  }
}

export const unlinkAccount = (type: SocialNetworkType) =>
  checkAfterLostResponse(repository.unlinkAccount(type), async () => {
    const accounts = successOrNull(await repository.getLinkedAccounts());
    return accounts && !accounts[type] ? success(undefined) : undefined;
  });
