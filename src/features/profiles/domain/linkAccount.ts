import { failureOf, type OperationFailure } from '../../../core/failure';
import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { logError } from '../../../core/logging/logger';
import { failed, success, successOrNull, type Result } from '../../../core/result';
import { authorizeDiscord, authorizeRoblox } from '../../sign_in/domain/authorize';
import * as repository from '../data/linkedAccountsRepository';
import type { LinkedAccount, SocialNetworkType } from './linkedAccount';

export { getLinkedAccounts } from '../data/linkedAccountsRepository';

const authorizers = { discord: authorizeDiscord, roblox: authorizeRoblox };
const findLinkedAccount = async (type: SocialNetworkType) =>
  successOrNull(await repository.getLinkedAccounts())?.[type];

/** Links an account at another service, after a sign-in there. Returns undefined if the user cancels. */
export async function linkAccount(
  type: SocialNetworkType,
): Promise<Result<OperationFailure, LinkedAccount | undefined>> {
  try {
    const authorization = await authorizers[type]();
    if (!authorization) return success(undefined);
    return await checkAfterLostResponse(repository.linkAccount[type](authorization), async () => {
      const linkedAccount = await findLinkedAccount(type);
      return linkedAccount && success(linkedAccount);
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
