import { runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { readObject, type JsonObject } from '../../../core/json';
import { parseAuthTokens, type AuthTokens } from '../../../core/session/authTokens';
import {
  parsePrivateProfile,
  privateProfileFields,
  type PrivateProfile,
} from '../../../core/session/privateProfile';

/** What the back end answers to every way of signing in. */
export interface SignInResult {
  readonly tokens: AuthTokens;
  readonly profile: PrivateProfile;
}

interface FirebaseAuthInput {
  readonly thirdPartyUserid: string;
  readonly accessToken: string;
}

const parseSignIn = (answer: JsonObject): SignInResult => ({
  tokens: parseAuthTokens(readObject(answer, 'authInfo')),
  profile: parsePrivateProfile(readObject(answer, 'user')),
});

export const signInWithFirebase = (credentials: FirebaseAuthInput) =>
  runGraphQLRequest(
    `mutation signInWithFirebase($credentials: FirebaseAuthInput!) {
      signInWithFirebase(credentials: $credentials) {
        user { ${privateProfileFields} }
        authInfo { accessToken refreshToken }
      }
    }`,
    (data) => parseSignIn(readObject(data, 'signInWithFirebase')),
    { credentials },
  );

export const updateUserPreferredLanguages = (languagesCodes: readonly string[]) =>
  runGraphQLRequest(
    `mutation updateUserPreferredLanguages($languagesCodes: [String!]) {
      updateUserPreferredLanguages(languagesCodes: $languagesCodes) { success }
    }`,
    () => undefined,
    { languagesCodes },
  );
