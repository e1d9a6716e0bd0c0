import { runGraphQLQuery, runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { runSuccessRequest } from '../../../core/graphql/runSuccessRequest';
import { readObject, readText, type JsonObject } from '../../../core/json';
import type { AuthorizationCode } from '../../sign_in/domain/authorize';
import type { LinkedAccount, LinkedAccounts, SocialNetworkType } from '../domain/linkedAccount';

const discordFields = 'username profileURL linkedDate';
const robloxFields = 'name nickname profileURL linkedDate';

/** Nothing where none is linked. */
function parseAccount(json: JsonObject, nameKey: string, usernameKey: string): LinkedAccount | undefined {
  const username = readText(json, usernameKey);
  const name = readText(json, nameKey) || username;
  if (!name) return undefined;
  return {
    name,
    username,
    profileUrl: readText(json, 'profileURL'),
    linkedDate: readText(json, 'linkedDate'),
  };
}

const parseDiscord = (json: JsonObject) => parseAccount(json, 'username', 'username');
const parseRoblox = (json: JsonObject) => parseAccount(json, 'name', 'nickname');

export const getLinkedAccounts = () =>
  runGraphQLQuery(
    `query getLinkedAccounts {
      getLinkedAccounts { discord { ${discordFields} } roblox { ${robloxFields} } }
    }`,
    (data): LinkedAccounts => {
      const accounts = readObject(data, 'getLinkedAccounts');
      return {
        discord: parseDiscord(readObject(accounts, 'discord')),
        roblox: parseRoblox(readObject(accounts, 'roblox')),
      };
    },
  );

const linkDiscordAccount = (request: AuthorizationCode) =>
  runGraphQLRequest(
    `mutation linkDiscordAccount($request: LinkDiscordAccountInput!) {
      linkDiscordAccount(request: $request) { account { ${discordFields} } }
    }`,
    (data) => parseDiscord(readObject(readObject(data, 'linkDiscordAccount'), 'account')),
    { request },
  );

const linkRobloxAccount = (request: AuthorizationCode) =>
  runGraphQLRequest(
    `mutation linkRobloxAccount($request: LinkRobloxAccountInput!) {
      linkRobloxAccount(request: $request) { account { ${robloxFields} } }
    }`,
    (data) => parseRoblox(readObject(readObject(data, 'linkRobloxAccount'), 'account')),
    { request },
  );

export const linkAccount = { discord: linkDiscordAccount, roblox: linkRobloxAccount };

const unlinking = {
  discord: 'mutation unlinkDiscordAccount { unlinkDiscordAccount { success } }',
  roblox: 'mutation unlinkRobloxAccount { unlinkRobloxAccount { success } }',
} as const;

export const unlinkAccount = (type: SocialNetworkType) =>
  runSuccessRequest('UnlinkAccountFailure', unlinking[type]);

export const linkRobloxAccountSimplified = (username: string) =>
  runSuccessRequest(
    'LinkRobloxUsernameFailure',
    `mutation linkRobloxAccountSimplified($request: LinkRobloxAccountSimplifiedInput!) {
      linkRobloxAccountSimplified(request: $request) { success }
    }`,
    { request: { username } },
    // Of a second change within a week.
    { expectedRefusal: 'PermissionDenied' },
  );
