import { Refusal } from '../refusal.ts';
import type { Data } from './data.ts';
import { type Person, findPersonByUsername } from './people.ts';

/** Refuses an invalid or taken user name. An unpaired surrogate is invalid, since a link can't contain it. */
export function requireFreeUsername(data: Data, username: string, owner?: Person) {
  const isValid =
    /^\S{1,30}$/.test(username) && username.isWellFormed() && username === username.toLowerCase();
  if (!isValid) throw new Refusal('InvalidArgument', 'not a user name');
  const currentOwner = findPersonByUsername(data, username);
  if (currentOwner && currentOwner !== owner) throw new Refusal('AlreadyExists', 'the user name is taken');
}
