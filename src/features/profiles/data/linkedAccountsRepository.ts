import { runGraphQLQuery, runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readObject, readText, type JsonObject } from '../../../core/json';
import type { AuthorizationCode } from '../../sign_in/domain/authorize';
import type { LinkedAccount, LinkedAccounts, SocialNetworkType } from '../domain/linkedAccount';

const discordFields = 'username profileURL linkedDate';
const robloxFields = 'name nickname profileURL linkedDate';

/** Undefined if no account is linked. A linked one may have no name. */
function readAccount(
  json: JsonObject,
  key: string,
  nameKey: string,
  usernameKey: string,
): LinkedAccount | undefined {
  if (!json[key]) return undefined;
  const account = readObject(json, key);
  const username = readText(account, usernameKey);
  return {
    name: readText(account, nameKey) || username,
    username,
    profileUrl: readText(account, 'profileURL'),
    linkedDate: readText(account, 'linkedDate'),
  };
}

const readDiscord = (json: JsonObject, key: string) => readAccount(json, key, 'username', 'username');
const readRoblox = (json: JsonObject, key: string) => readAccount(json, key, 'name', 'nickname');

export const getLinkedAccounts = () =>
  runGraphQLQuery(
    `query getLinkedAccounts {
      getLinkedAccounts { discord { ${discordFields} } roblox { ${robloxFields} } }
    }`,
    (data): LinkedAccounts => {
      const accounts = readObject(data, 'getLinkedAccounts');
      return {
        discord: readDiscord(accounts, 'discord'),
        roblox: readRoblox(accounts, 'roblox'),
      };
    },
  );

const linkDiscordAccount = (request: AuthorizationCode) =>
  runGraphQLRequest(
    `mutation linkDiscordAccount($request: LinkDiscordAccountInput!) {
      linkDiscordAccount(request: $request) { account { ${discordFields} } }
    }`,
    (data) => readDiscord(readObject(data, 'linkDiscordAccount'), 'account'),
    { request },
  );

const linkRobloxAccount = (request: AuthorizationCode) =>
  runGraphQLRequest(
    `mutation linkRobloxAccount($request: LinkRobloxAccountInput!) {
      linkRobloxAccount(request: $request) { account { ${robloxFields} } }
    }`,
    (data) => readRoblox(readObject(data, 'linkRobloxAccount'), 'account'),
    { request },
  );

export const linkAccount = { discord: linkDiscordAccount, roblox: linkRobloxAccount };

const unlinkMutations = {
  discord: 'mutation unlinkDiscordAccount { unlinkDiscordAccount { success } }',
  roblox: 'mutation unlinkRobloxAccount { unlinkRobloxAccount { success } }',
} as const;

export const unlinkAccount = (type: SocialNetworkType) =>
  runVoidMutation('UnlinkAccountFailure', unlinkMutations[type]);

export const linkRobloxAccountSimplified = (username: string) =>
  runVoidMutation(
    'LinkRobloxUsernameFailure',
    `mutation linkRobloxAccountSimplified($request: LinkRobloxAccountSimplifiedInput!) {
      linkRobloxAccountSimplified(request: $request) { success }
    }`,
    { request: { username } },
    // The back end refuses a second change within a week.
    { expectedRefusal: 'PermissionDenied' },
  );
