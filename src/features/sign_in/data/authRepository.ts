import { runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { runSuccessRequest } from '../../../core/graphql/runSuccessRequest';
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

/** The phone number that counts is the one that the ID token confirms. */
export interface NewMember {
  readonly username: string;
  readonly displayName: string;
  /** "yyyy-MM-dd"; without one goes `age: 0`. */
  readonly birthDate?: string;
  readonly age?: 0;
  readonly countryCode: '';
  readonly languageCodes: readonly string[];
  readonly notificationsEnabled: boolean;
  readonly email: '';
  readonly phone: string;
  readonly profileImageID: string;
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

export const signUpWithFirebase = (credentials: FirebaseAuthInput, userInfo: NewMember) =>
  runGraphQLRequest(
    `mutation signUpWithFirebase($credentials: FirebaseAuthInput!, $userInfo: UserSignUpInput!) {
      signUpWithFirebase(credentials: $credentials, userInfo: $userInfo) {
        user { ${privateProfileFields} }
        authInfo { accessToken refreshToken }
      }
    }`,
    (data) => parseSignIn(readObject(data, 'signUpWithFirebase')),
    { credentials, userInfo },
  );

export const updateUserPhone = (firebaseToken: string) =>
  runSuccessRequest(
    'UpdateUserPhoneFailure',
    `mutation updateUserPhone($firebaseToken: String!) {
      updateUserPhone(firebaseToken: $firebaseToken) { success }
    }`,
    { firebaseToken },
  );

export const updateUserPreferredLanguages = (languagesCodes: readonly string[]) =>
  runGraphQLRequest(
    `mutation updateUserPreferredLanguages($languagesCodes: [String!]) {
      updateUserPreferredLanguages(languagesCodes: $languagesCodes) { success }
    }`,
    () => undefined,
    { languagesCodes },
  );
