import type { Data } from './data.ts';
import { declareState } from './declareState.ts';

export interface LinkedAccount {
  name: string;
  linkedAt: string;
  /** When the account was created at the service; "" if the user only typed the name, without proof of ownership. */
  since: string;
}

interface LinkedAccounts {
  discord?: LinkedAccount;
  roblox?: LinkedAccount;
  /** When the user last typed a Roblox name, which is allowed once a week. */
  robloxNameChangedAt?: string;
}

const accountsByPerson = declareState(() => new Map<string, LinkedAccounts>());

/** Returns a person's linked accounts. Callers change the returned object in place. */
export function linkedAccountsOf(data: Data, personId: string): LinkedAccounts {
  const accounts = accountsByPerson(data).get(personId) ?? {};
  accountsByPerson(data).set(personId, accounts);
  return accounts;
}

/** Returns the id of the person who has proven ownership of an account. */
export const ownerOfAccount = (data: Data, kind: 'discord' | 'roblox', name: string) =>
  [...accountsByPerson(data)].find(
    ([id, { [kind]: account }]) => data.people.has(id) && account?.name === name && account.since,
  )?.[0];
