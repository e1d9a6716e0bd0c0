/*
 * Signs a person in with an authorization code from Discord. The code is exchanged for an account,
 * whose name leads to the person who linked it or else to a newly created one. In both cases a
 * session is started and returned in the usual sign-in response.
 */
import { linkedAccountsOf, ownerOfAccount } from '../../data/linkedAccounts.ts';
import { redeemAuthorizationCode } from '../../data/outsideAccounts.ts';
import { addPerson, findPersonByUsername } from '../../data/people.ts';
import type { Data } from '../../data/data.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { Refusal } from '../../refusal.ts';
import { createSignInResponse } from './signIn.ts';

export const discordSignIn: Resolvers = {
  openToAnyone: ['signInWithDiscord'],

  mutations: {
    signInWithDiscord({ credentials }: { credentials: { code: string } }, context) {
      const { data, services } = context;
      const account = redeemAuthorizationCode(data, 'discord', credentials.code);
      if (!account) throw new Refusal('InvalidArgument', 'Discord knows no such code');
      const personId = ownerOfAccount(data, 'discord', account.name) ?? createAccount(data, account.name);
      // Links the account for a new person. On later sign-ins the existing link and its linkedAt
      // stay unchanged.
      linkedAccountsOf(data, personId).discord ??= { ...account, linkedAt: data.now() };
      return createSignInResponse(context, personId, services.sessions.start(personId));
    },
  },
};

/** Creates an account. Discord provides only a name, so the app still has to ask for the rest. */
function createAccount(data: Data, name: string): string {
  let username = name;
  // Numbers start at 2: if "lanternfish" is taken, "lanternfish2" is tried, then "lanternfish3",
  // until one is free. fullName keeps the name without a number.
  for (let number = 2; findPersonByUsername(data, username); number++) username = `${name}${number}`;
  return addPerson(data, {
    phone: '',
    firebaseUid: '',
    username,
    fullName: name,
    age: 0,
    pendingSteps: ['Age', 'Circles'],
  }).id;
}
