// Simulates Firebase. The local back end sends and checks the SMS codes. Analytics events are ignored.
import { readFileSync } from 'node:fs';
import type { Functions, Untyped } from './types.ts';
import type { RequestFunction } from './requests.ts';

const settings = JSON.parse(readFileSync(new URL('../../firebase.json', import.meta.url), 'utf8'));

interface Options {
  request: RequestFunction;
  emit: (name: string, ...args: unknown[]) => void;
  copy: (value: unknown) => Untyped;
  createAppPromise: (work: () => Promise<unknown>) => Untyped;
  /** False for an app that was built without a project. */
  hasFirebase: boolean;
  /** The data of the push notification whose tap starts the app. */
  tappedPush?: object;
}

export function createFirebase({ request, emit, copy, createAppPromise, hasFirebase, tappedPush }: Options) {
  const requestBackend = async (path: string, body: object): Promise<Untyped> => {
    const response = await request(`http://backend.phone:4000/phone-auth/${path}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
    return response.json();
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
  const recordCrash = ({ message }: Untyped) => createAppPromise(async () => void crashReports.push(message));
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
        const sendState = (type: string, state: object) =>
          emit('rnfb_phone_auth_state_changed', {
            appName,
            requestKey,
            type,
            eventName: 'phone_auth_state_changed',
            state,
          });
        requestBackend('codes', { phoneNumber }).then(
          ({ verificationId, error }) =>
            verificationId
              ? sendState('onCodeSent', { verificationId })
              : sendState('onVerificationFailed', { error: { code: error, message: String(error) } }),
          (error) =>
            sendState('onVerificationFailed', {
              error: { code: 'network-request-failed', message: String(error) },
            }),
        );
      },
      signInWithCredential: (_, provider, verificationId, code) =>
        createAppPromise(async () => {
          const { uid, idToken, error } = await requestBackend('confirm', { verificationId, code });
          if (!uid) throw Object.assign(new Error(error), { userInfo: { code: error, message: error } });
          idTokenOfUser = idToken;
          return { user: firebaseUser(uid, ''), additionalUserInfo: null };
        }),
      getIdToken: () => createAppPromise(async () => idTokenOfUser),
      signOut: () => createAppPromise(async () => null),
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
      fetchAndActivate: () => createAppPromise(async () => ({ result: true, constants: { values: {} } })),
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
      recordErrorPromise: recordCrash,
      crashWithStackPromise: recordCrash,
    },
    NativeRNFBTurboMessaging: {
      getConstants: () => copy({ isAutoInitEnabled: true }),
      getToken: () => createAppPromise(async () => 'token of this phone'),
      deleteToken: () => createAppPromise(async () => null),
      signalBackgroundMessageHandlerSet: () => createAppPromise(async () => null),
      getInitialNotification: () =>
        createAppPromise(async () => (tappedPush ? { messageId: '1', data: tappedPush } : null)),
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
    firebase.NativeRNFBTurboAnalytics![name] = () => createAppPromise(async () => null);
  for (const name of [
    'log',
    'logPromise',
    'setUserId',
    'setAttribute',
    'setAttributes',
    'setCrashlyticsCollectionEnabled',
  ])
    firebase.NativeRNFBTurboCrashlytics![name] = () => createAppPromise(async () => null);

  return { modules: firebase, crashReports };
}
