import { randomUUID } from 'node:crypto';
import type { Data } from './data.ts';
import { declareState } from './declareState.ts';

export type OutsideService = 'apple' | 'google' | 'discord' | 'roblox';

/** An account at another service. At Apple and Google, `name` is the e-mail address. */
interface OutsideAccount {
  name: string;
  since: string;
}

interface AuthorizationCode {
  service: OutsideService;
  account: OutsideAccount;
  redirectUri: string;
  createdAt: number;
}

const codeLifetime = 5 * 60_000;
const authorizationCodes = declareState(() => new Map<string, AuthorizationCode>());

const nonMemberAccounts: Record<OutsideService, string[]> = {
  apple: ['sam@mail.test', 'robin@mail.test'],
  google: ['sam@mail.test', 'robin@mail.test'],
  discord: ['moss.and.moths', 'lanternfish'],
  roblox: ['BrickBaker', 'TinyTycoon'],
};

/** Returns the accounts that a service's page offers. At Apple and Google, the first of them belongs to a member. */
export function accountsAt(service: OutsideService, data: Data): OutsideAccount[] {
  const member = service === 'apple' || service === 'google' ? data.people.values().next().value : undefined;
  const names = [...(member?.email ? [member.email] : []), ...nonMemberAccounts[service]];
  return names.map((name) => ({ name, since: '2019-04-02' }));
}

/** Creates the authorization code that the app receives when the user grants access to this account. */
export function createAuthorizationCode(
  data: Data,
  service: OutsideService,
  account: OutsideAccount,
  redirectUri: string,
) {
  const code = randomUUID();
  authorizationCodes(data).set(code, { service, account, redirectUri, createdAt: Date.parse(data.now()) });
  return code;
}

/** Returns the account of an authorization code, which works once, for five minutes, and for one redirect URI only. */
export function redeemAuthorizationCode(
  data: Data,
  service: OutsideService,
  code: string,
  redirectUri?: string,
) {
  const authorization = authorizationCodes(data).get(code);
  if (authorization?.service !== service) return undefined;
  authorizationCodes(data).delete(code);
  const hasExpired = Date.parse(data.now()) - authorization.createdAt > codeLifetime;
  const isForOtherUri = redirectUri !== undefined && redirectUri !== authorization.redirectUri;
  return hasExpired || isForOtherUri ? undefined : authorization.account;
}
