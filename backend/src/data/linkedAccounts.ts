import type { Data } from './data.ts';
import { remember } from './remember.ts';

export interface LinkedAccount {
  name: string;
  linkedAt: string;
  /** At the service itself; "" when nobody asked it, because the name was only typed. */
  since: string;
}

interface LinkedAccounts {
  discord?: LinkedAccount;
  roblox?: LinkedAccount;
  /** When the Roblox name was last typed: it can be changed once a week. */
  robloxNameChangedAt?: string;
}

const linked = remember(() => new Map<string, LinkedAccounts>());

/** What a person has linked; to be changed in place. */
export function linkedAccountsOf(data: Data, personId: string): LinkedAccounts {
  const accounts = linked(data).get(personId) ?? {};
  linked(data).set(personId, accounts);
  return accounts;
}

/** Who has proven that an account is theirs. */
export const ownerOfAccount = (data: Data, kind: 'discord' | 'roblox', name: string) =>
  [...linked(data)].find(
    ([id, { [kind]: account }]) => data.people.has(id) && account?.name === name && account.since,
  )?.[0];
