import { runGraphQLQuery, runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { runSuccessRequest } from '../../../core/graphql/runSuccessRequest';
import { readObject, readText, type JsonObject } from '../../../core/json';
import type { AuthorizationCode } from '../../sign_in/domain/authorize';
import type { LinkedAccount, LinkedAccounts, SocialNetworkType } from '../domain/linkedAccount';

const discordFields = 'username profileURL linkedDate';
const robloxFields = 'name profileURL linkedDate';

/** Nothing where none is linked. */
function parseAccount(json: JsonObject, nameKey: string): LinkedAccount | undefined {
  const name = readText(json, nameKey);
  if (!name) return undefined;
  return { name, profileUrl: readText(json, 'profileURL'), linkedDate: readText(json, 'linkedDate') };
}

export const getLinkedAccounts = () =>
  runGraphQLQuery(
    `query getLinkedAccounts {
      getLinkedAccounts { discord { ${discordFields} } roblox { ${robloxFields} } }
    }`,
    (data): LinkedAccounts => {
      const accounts = readObject(data, 'getLinkedAccounts');
      return {
        discord: parseAccount(readObject(accounts, 'discord'), 'username'),
        roblox: parseAccount(readObject(accounts, 'roblox'), 'name'),
      };
    },
  );

const linkDiscordAccount = (request: AuthorizationCode) =>
  runGraphQLRequest(
    `mutation linkDiscordAccount($request: LinkDiscordAccountInput!) {
      linkDiscordAccount(request: $request) { account { ${discordFields} } }
    }`,
    (data) => parseAccount(readObject(readObject(data, 'linkDiscordAccount'), 'account'), 'username'),
    { request },
  );

const linkRobloxAccount = (request: AuthorizationCode) =>
  runGraphQLRequest(
    `mutation linkRobloxAccount($request: LinkRobloxAccountInput!) {
      linkRobloxAccount(request: $request) { account { ${robloxFields} } }
    }`,
    (data) => parseAccount(readObject(readObject(data, 'linkRobloxAccount'), 'account'), 'name'),
    { request },
  );

export const linkAccount = { discord: linkDiscordAccount, roblox: linkRobloxAccount };

const unlinking = {
  discord: 'mutation unlinkDiscordAccount { unlinkDiscordAccount { success } }',
  roblox: 'mutation unlinkRobloxAccount { unlinkRobloxAccount { success } }',
};

export const unlinkAccount = (type: SocialNetworkType) =>
  runSuccessRequest('UnlinkAccountFailure', unlinking[type]);

export const linkRobloxAccountSimplified = (username: string) =>
  runSuccessRequest(
    'LinkRobloxUsernameFailure',
    `mutation linkRobloxAccountSimplified($request: LinkRobloxAccountSimplifiedInput!) {
      linkRobloxAccountSimplified(request: $request) { success }
    }`,
    { request: { username } },
  );
