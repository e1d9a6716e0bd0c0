// Simulates Firebase. The local back end sends and checks the SMS codes. Analytics events are ignored.
import { readFileSync } from 'node:fs';
import type { Functions, Loose } from './types.ts';
import type { Request } from './requests.ts';

const settings = JSON.parse(readFileSync(new URL('../../firebase.json', import.meta.url), 'utf8'));

interface Options {
  request: Request;
  emit: (name: string, ...args: unknown[]) => void;
  copy: (value: unknown) => Loose;
  answer: (work: () => Promise<unknown>) => Loose;
  /** False for an app that was built without a project. */
  hasFirebase: boolean;
  /** The data of the push notification whose tap starts the app. */
  tappedPush?: object;
}

export function createFirebase({ request, emit, copy, answer, hasFirebase, tappedPush }: Options) {
  const ask = async (path: string, body: object): Promise<Loose> => {
    const reply = await request(`http://backend.phone:4000/phone-auth/${path}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
    return reply.json();
  };
  let idTokenOfUser: string;
  const firebaseUser = (uid: string, phoneNumber: string) => ({
    uid,
    phoneNumber,
    isAnonymous: false,
    emailVerified: false,
    metadata: {},
    providerData: [],
    providerId: 'firebase',
    multiFactor: { enrolledFactors: [] },
  });
  const app = {
    appConfig: { name: '[DEFAULT]', automaticDataCollectionEnabled: true },
    options: { apiKey: 'x', appId: 'x', projectId: 'x', databaseURL: '', messagingSenderId: 'x' },
  };
  const crashReports: string[] = [];
  const report = ({ message }: Loose) => answer(async () => void crashReports.push(message));
  const firebase: Record<string, Functions> = {
    NativeRNFBTurboApp: {
      getConstants: () =>
        copy({
          NATIVE_FIREBASE_APPS: hasFirebase ? [app] : [],
          FIREBASE_RAW_JSON: '{}',
        }),
      eventsNotifyReady() {},
      eventsAddListener() {},
      eventsRemoveListener() {},
      addListener() {},
      removeListeners() {},
    },
    NativeRNFBTurboAuth: {
      getConstants: () => copy({ APP_LANGUAGE: { '[DEFAULT]': 'en' }, APP_USER: {} }),
      addAuthStateListener() {},
      addIdTokenListener() {},
      configureAuthDomain() {},
      verifyPhoneNumber(appName, phoneNumber, requestKey) {
        const tell = (type: string, state: object) =>
          emit('rnfb_phone_auth_state_changed', {
            appName,
            requestKey,
            type,
            eventName: 'phone_auth_state_changed',
            state,
          });
        ask('codes', { phoneNumber }).then(
          ({ verificationId, error }) =>
            verificationId
              ? tell('onCodeSent', { verificationId })
              : tell('onVerificationFailed', { error: { code: error, message: String(error) } }),
          (error) =>
            tell('onVerificationFailed', {
              error: { code: 'network-request-failed', message: String(error) },
            }),
        );
      },
      signInWithCredential: (_, provider, verificationId, code) =>
        answer(async () => {
          const { uid, idToken, error } = await ask('confirm', { verificationId, code });
          if (!uid) throw Object.assign(new Error(error), { userInfo: { code: error, message: error } });
          idTokenOfUser = idToken;
          return { user: firebaseUser(uid, ''), additionalUserInfo: null };
        }),
      getIdToken: () => answer(async () => idTokenOfUser),
      signOut: () => answer(async () => null),
    },
    NativeRNFBTurboConfig: {
      getConstants: () =>
        copy({
          '[DEFAULT]': {
            values: {},
            lastFetchTime: 0,
            lastFetchStatus: 'success',
            fetchTimeout: 60,
            minimumFetchInterval: 0,
          },
        }),
      fetchAndActivate: () => answer(async () => ({ result: true, constants: { values: {} } })),
    },
    NativeRNFBTurboAnalytics: {},
    NativeRNFBTurboCrashlytics: {
      getConstants: () =>
        copy({
          isCrashlyticsCollectionEnabled: true,
          isErrorGenerationOnJSCrashEnabled: true,
          isCrashlyticsJavascriptExceptionHandlerChainingEnabled:
            settings['react-native'].crashlytics_javascript_exception_handler_chaining_enabled,
        }),
      recordErrorPromise: report,
      crashWithStackPromise: report,
    },
    NativeRNFBTurboMessaging: {
      getConstants: () => copy({ isAutoInitEnabled: true }),
      getToken: () => answer(async () => 'token of this phone'),
      deleteToken: () => answer(async () => null),
      signalBackgroundMessageHandlerSet: () => answer(async () => null),
      getInitialNotification: () =>
        answer(async () => (tappedPush ? { messageId: '1', data: tappedPush } : null)),
    },
    NativeRNFBTurboUtils: { getConstants: () => copy({}) },
  };
  for (const name of [
    'logEvent',
    'setUserId',
    'setUserProperty',
    'setUserProperties',
    'setAnalyticsCollectionEnabled',
  ])
    firebase.NativeRNFBTurboAnalytics![name] = () => answer(async () => null);
  for (const name of [
    'log',
    'logPromise',
    'setUserId',
    'setAttribute',
    'setAttributes',
    'setCrashlyticsCollectionEnabled',
  ])
    firebase.NativeRNFBTurboCrashlytics![name] = () => answer(async () => null);

  return { modules: firebase, crashReports };
}
