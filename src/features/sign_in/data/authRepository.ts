import { runGraphQLQuery, runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readEnum, readObject, readText, type JsonObject } from '../../../core/json';
import { parseAuthTokens, type AuthTokens } from '../../../core/session/authTokens';
import {
  parsePrivateProfile,
  privateProfileFields,
  type PrivateProfile,
} from '../../../core/session/privateProfile';
import { tokenLifetimeArgument } from '../../../core/session/tokenLifetimeArgument';

/** The response to every sign-in method. */
export interface SignInResult {
  readonly tokens: AuthTokens;
  readonly profile: PrivateProfile;
}

/** The back end uses the phone number that the ID token confirms, not `phone`. */
export interface NewMember {
  readonly username: string;
  readonly displayName: string;
  /** "yyyy-MM-dd". If there is none, `age: 0` is sent instead. */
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

/** Always request the refresh token, or the session ends when the first access token expires. */
const signInFields = `user { ${privateProfileFields} } authInfo { accessToken refreshToken }`;

const parseSignIn = (response: JsonObject): SignInResult => ({
  tokens: parseAuthTokens(readObject(response, 'authInfo')),
  profile: parsePrivateProfile(readObject(response, 'user')),
});

export const signInWithFirebase = (credentials: FirebaseAuthInput) =>
  runGraphQLRequest(
    `mutation signInWithFirebase($credentials: FirebaseAuthInput!) {
      signInWithFirebase(credentials: $credentials ${tokenLifetimeArgument()}) { ${signInFields} }
    }`,
    (data) => parseSignIn(readObject(data, 'signInWithFirebase')),
    { credentials },
    { expectedRefusal: 'NotFound' },
  );

export const signInWithDiscord = (code: string) =>
  runGraphQLRequest(
    `mutation signInWithDiscord($credentials: DiscordTokenInput!) {
      signInWithDiscord(credentials: $credentials) { ${signInFields} }
    }`,
    (data) => parseSignIn(readObject(data, 'signInWithDiscord')),
    { credentials: { code } },
  );

export const getSignInCaptchaParams = () =>
  runGraphQLQuery('query { getSignInCaptchaParams { recaptchaSiteKey } }', (data) =>
    readText(readObject(data, 'getSignInCaptchaParams'), 'recaptchaSiteKey'),
  );

export interface UsernameCodeRequest {
  readonly signInMethod: 'UNKNOWN' | 'EMAIL' | 'PHONE';
  /** The masked phone number or e-mail address that received the code. */
  readonly maskedIdentifier: string;
  /** Must be sent back with the code. */
  readonly sessionInfo: string;
}

export const signInWithUsername = (username: string, recaptchaToken: string) =>
  runGraphQLRequest(
    `mutation signInWithUsername($username: String!, $recaptchaToken: String!) {
      signInWithUsername(username: $username, recaptchaToken: $recaptchaToken) {
        signInMethod maskedIdentifier sessionInfo
      }
    }`,
    (data): UsernameCodeRequest => {
      const response = readObject(data, 'signInWithUsername');
      return {
        signInMethod: readEnum(response, 'signInMethod', ['UNKNOWN', 'EMAIL', 'PHONE'], 'UNKNOWN'),
        maskedIdentifier: readText(response, 'maskedIdentifier'),
        sessionInfo: readText(response, 'sessionInfo'),
      };
    },
    { username, recaptchaToken },
  );

export const checkVerificationCode = (code: string, sessionInfo: string) =>
  runGraphQLRequest(
    `mutation checkVerificationCode($code: String!, $sessionInfo: String!) {
      checkVerificationCode(code: $code, sessionInfo: $sessionInfo) { ${signInFields} }
    }`,
    (data) => parseSignIn(readObject(data, 'checkVerificationCode')),
    { code, sessionInfo },
  );

export const signUpWithFirebase = (credentials: FirebaseAuthInput, userInfo: NewMember) =>
  runGraphQLRequest(
    `mutation signUpWithFirebase($credentials: FirebaseAuthInput!, $userInfo: UserSignUpInput!) {
      signUpWithFirebase(credentials: $credentials, userInfo: $userInfo ${tokenLifetimeArgument()}) { ${signInFields} }
    }`,
    (data) => parseSignIn(readObject(data, 'signUpWithFirebase')),
    { credentials, userInfo },
    { expectedRefusal: 'AlreadyExists' },
  );

export const updateUserPhone = (firebaseToken: string) =>
  runVoidMutation(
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
