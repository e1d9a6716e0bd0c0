import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { Refusal } from '../../refusal.ts';
import type { Services } from '../../services.ts';
import type { Lifetimes, TokenPair } from '../../sessions.ts';

export interface Credentials {
  thirdPartyUserid: string;
  accessToken: string;
}

export const createSignInResponse = ({ data }: Context, personId: string, authInfo: TokenPair) => ({
  user: data.people.get(personId),
  authInfo,
});

export function checkCredentials({ phoneSignIn }: Services, { thirdPartyUserid, accessToken }: Credentials) {
  if (!phoneSignIn.isIdTokenOf(thirdPartyUserid, accessToken))
    throw new Refusal('InvalidArgument', 'the ID token is not one of this user');
}

export const signIn: Resolvers = {
  openToAnyone: ['refreshTokens', 'signInWithFirebase'],

  mutations: {
    refreshTokens(args: TokenPair & { debugOption?: Lifetimes }, context) {
      const { personId, tokens } = context.services.sessions.refresh(args, args.debugOption);
      return createSignInResponse(context, personId, tokens);
    },

    signInWithFirebase(args: { credentials: Credentials; debugOption?: Lifetimes }, context) {
      const { thirdPartyUserid } = args.credentials;
      const { sessions, data } = context.services;
      checkCredentials(context.services, args.credentials);
      const person = data.people.values().find(({ firebaseUid }) => firebaseUid === thirdPartyUserid);
      if (!person) throw new Refusal('NotFound', 'no account yet');
      return createSignInResponse(context, person.id, sessions.start(person.id, args.debugOption));
    },

    updateUserPreferredLanguages({ languagesCodes }: { languagesCodes?: string[] }, { viewer }) {
      viewer.languages = languagesCodes ?? [];
      return done;
    },
  },
};
