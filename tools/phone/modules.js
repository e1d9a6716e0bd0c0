// React Native's own native modules, and Firebase's. What the app only tells the phone (vibrate, log an event) is
// taken and forgotten; a module that stands in no list here does not exist, as on a phone that was built without it.
import { readFileSync } from 'node:fs';
import { WebSocket } from 'ws';

export function createModules({
  app,
  platform,
  size,
  density,
  isRtl,
  insets,
  emit,
  request,
  backend,
  link,
  note,
  more,
}) {
  const isIos = platform === 'ios';
  const copy = app.copy;
  const promise = app.run('(work) => new Promise((settle, refuse) => work(settle, refuse))');
  const answer = (work) => promise((settle, refuse) => work().then((value) => settle(copy(value)), refuse));
  const nothing = () => {};
  const listeners = { addListener: nothing, removeListeners: nothing };
  const screenSize = { ...size, scale: density, fontScale: 1 };
  const pixels = {
    width: size.width * density,
    height: size.height * density,
    scale: density,
    fontScale: 1,
    densityDpi: density * 160,
  };
  const dimensions = isIos
    ? { window: screenSize, screen: screenSize }
    : { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels };

  // ---- requests and web sockets

  const requests = new Map();
  let lastRequest = 0;
  async function send(id, method, url, headers, data, responseType, withTimeout) {
    const abort = new AbortController();
    requests.set(id, abort);
    const timer = withTimeout > 0 ? setTimeout(() => abort.abort('timeout'), withTimeout) : undefined;
    try {
      const body = bodyOf(data);
      if (data.formData)
        for (const name of Object.keys(headers)) if (/^content-type$/i.test(name)) delete headers[name];
      const reply = await request(url, { method, headers, body, signal: abort.signal });
      const bytes = Buffer.from(await reply.arrayBuffer());
      emit('didReceiveNetworkResponse', [id, reply.status, Object.fromEntries(reply.headers), url]);
      emit('didReceiveNetworkData', [id, bytes.toString(responseType === 'text' ? 'utf8' : 'base64')]);
      emit('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      emit('didCompleteNetworkResponse', [
        id,
        String(error?.cause ?? error),
        abort.signal.reason === 'timeout',
      ]);
    } finally {
      clearTimeout(timer);
      requests.delete(id);
    }
  }
  const readLocal = (uri) => readFileSync(uri.replace('file://', ''));
  function bodyOf({ formData, string, base64, uri }) {
    if (formData) return formOf(formData);
    if (uri) return readLocal(uri);
    return base64 ? Buffer.from(base64, 'base64') : string;
  }
  /** Parts with an address are files of the phone. */
  function formOf(parts) {
    const form = new FormData();
    for (const { fieldName, string, uri, name, type } of parts) {
      if (uri === undefined) form.append(fieldName, string);
      else form.append(fieldName, new Blob([readLocal(uri)], { type }), name);
    }
    return form;
  }
  const sockets = new Map();

  // ---- Firebase: a code by text message, which the back end sends and checks

  const ask = async (path, body) => {
    const reply = await request(`${backend}/phone-auth/${path}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
    return reply.json();
  };
  let phoneUser;
  const firebaseUser = (uid, phoneNumber) => ({
    uid,
    phoneNumber,
    isAnonymous: false,
    emailVerified: false,
    metadata: {},
    providerData: [],
    providerId: 'firebase',
    multiFactor: { enrolledFactors: [] },
  });
  const firebase = {
    NativeRNFBTurboApp: {
      getConstants: () =>
        copy({
          NATIVE_FIREBASE_APPS: [
            {
              appConfig: { name: '[DEFAULT]', automaticDataCollectionEnabled: true },
              options: { apiKey: 'x', appId: 'x', projectId: 'x', databaseURL: '', messagingSenderId: 'x' },
            },
          ],
          FIREBASE_RAW_JSON: '{}',
        }),
      eventsNotifyReady: nothing,
      eventsAddListener: nothing,
      eventsRemoveListener: nothing,
      ...listeners,
    },
    NativeRNFBTurboAuth: {
      getConstants: () => copy({ APP_LANGUAGE: { '[DEFAULT]': 'en' }, APP_USER: {} }),
      addAuthStateListener: nothing,
      addIdTokenListener: nothing,
      configureAuthDomain: nothing,
      verifyPhoneNumber(appName, phoneNumber, requestKey) {
        const tell = (type, state) =>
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
          phoneUser = { idToken };
          return { user: firebaseUser(uid, ''), additionalUserInfo: null };
        }),
      getIdToken: () => answer(async () => phoneUser.idToken),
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
    NativeRNFBTurboCrashlytics: { getConstants: () => copy({ isCrashlyticsCollectionEnabled: true }) },
    NativeRNFBTurboMessaging: { getConstants: () => copy({ isAutoInitEnabled: true }) },
    NativeRNFBTurboUtils: { getConstants: () => copy({}) },
  };
  for (const name of [
    'logEvent',
    'setUserId',
    'setUserProperty',
    'setUserProperties',
    'setAnalyticsCollectionEnabled',
  ])
    firebase.NativeRNFBTurboAnalytics[name] = () => answer(async () => null);
  for (const name of [
    'recordError',
    'recordErrorPromise',
    'log',
    'logPromise',
    'setUserId',
    'setAttribute',
    'setAttributes',
    'setCrashlyticsCollectionEnabled',
  ])
    firebase.NativeRNFBTurboCrashlytics[name] = () => answer(async () => null);

  // Animations of React Native's own `Animated` end at once.
  const animated = Object.fromEntries(
    [
      'startOperationBatch',
      'finishOperationBatch',
      'createAnimatedNode',
      'updateAnimatedNodeConfig',
      'connectAnimatedNodes',
      'disconnectAnimatedNodes',
      'stopAnimation',
      'setAnimatedNodeValue',
      'setAnimatedNodeOffset',
      'flattenAnimatedNodeOffset',
      'extractAnimatedNodeOffset',
      'connectAnimatedNodeToView',
      'disconnectAnimatedNodeFromView',
      'restoreDefaultValues',
      'dropAnimatedNode',
      'addAnimatedEventToView',
      'removeAnimatedEventFromView',
      'startListeningToAnimatedNodeValue',
      'stopListeningToAnimatedNodeValue',
      'addListener',
      'removeListeners',
    ].map((name) => [name, nothing]),
  );
  animated.getValue = (_, tell) => tell(0);
  animated.startAnimatingNode = (_, __, ___, tell) =>
    void app.global.setTimeout(() => tell?.(copy({ finished: true })), 0);

  const modules = {
    NativeAnimatedModule: animated,
    NativeAnimatedTurboModule: animated,
    PlatformConstants: {
      getConstants: () =>
        copy({
          isTesting: false,
          reactNativeVersion: { major: 0, minor: 88, patch: 2, prerelease: null },
          ...(isIos
            ? { osVersion: '26.0', systemName: 'iOS', interfaceIdiom: 'phone', forceTouchAvailable: false }
            : {
                Version: 36,
                Release: '16',
                Serial: '',
                Fingerprint: '',
                Model: 'Phone',
                uiMode: 'normal',
                Brand: 'x',
                Manufacturer: 'x',
              }),
        }),
    },
    DeviceInfo: { getConstants: () => copy({ Dimensions: dimensions, isEdgeToEdge: true }) },
    SourceCode: {
      getConstants: () =>
        copy({ scriptURL: isIos ? 'file:///app/main.jsbundle' : 'assets://index.android.bundle' }),
    },
    NativeReactNativeFeatureFlagsCxx: {},
    NativeMicrotasksCxx: { queueMicrotask: app.run('(work) => void Promise.resolve().then(work)') },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (work) => app.global.setTimeout(() => work(copy({ didTimeout: false })), 20),
      cancelIdleCallback: (id) => app.global.clearTimeout(id),
    },
    NativePerformanceCxx: {
      now: app.now,
      timeOrigin: () => Date.now() - app.now(),
      reportMark: nothing,
      reportMeasure: nothing,
      clearMarks: nothing,
      clearMeasures: nothing,
    },
    ExceptionsManager: {
      reportException: (data) => note('native', [data.message]),
      updateExceptionMessage: nothing,
    },
    UIManager: { getConstants: () => copy({}), ...listeners },
    AppState: {
      getConstants: () => copy({ initialAppState: 'active' }),
      getCurrentAppState: (tell) => tell(copy({ app_state: 'active' })),
      ...listeners,
    },
    Appearance: { getColorScheme: () => 'light', setColorScheme: nothing, ...listeners },
    I18nManager: {
      getConstants: () => copy({ isRTL: isRtl, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }),
    },
    StatusBarManager: {
      getConstants: () => copy({ HEIGHT: insets.top }),
      setStyle: nothing,
      setHidden: nothing,
      getHeight: (tell) => tell(copy({ height: insets.top })),
      ...listeners,
    },
    KeyboardObserver: listeners,
    AccessibilityInfo: {
      isReduceMotionEnabled: (tell) => tell(false),
      isTouchExplorationEnabled: (tell) => tell(false),
      isAccessibilityServiceEnabled: (tell) => tell(false),
      announceForAccessibility: nothing,
      setAccessibilityFocus: nothing,
    },
    AccessibilityManager: {
      getCurrentReduceMotionState: (tell) => tell(false),
      getCurrentVoiceOverState: (tell) => tell(false),
      announceForAccessibility: nothing,
      setAccessibilityFocus: nothing,
      ...listeners,
    },
    DeviceEventManager: { invokeDefaultBackPressHandler: nothing },
    SoundManager: { playTouchSound: nothing },
    Vibration: { vibrate: nothing, cancel: nothing },
    Clipboard: { getString: () => answer(async () => ''), setString: nothing },
    ImageLoader: {
      getSize: () => answer(async () => (isIos ? [100, 100] : { width: 100, height: 100 })),
      prefetchImage: () => answer(async () => true),
    },
    Networking: {
      sendRequest(...args) {
        if (isIos) {
          const [{ method, url, headers, data, responseType, timeout }, tellId] = args;
          const id = ++lastRequest;
          tellId(id);
          void send(id, method, url, { ...headers }, data, responseType, timeout);
        } else {
          const [method, url, id, headers, data, responseType, , timeout] = args;
          void send(id, method, url, Object.fromEntries(headers), data, responseType, timeout);
        }
      },
      abortRequest: (id) => requests.get(id)?.abort(),
      clearCookies: (tell) => tell(true),
      ...listeners,
    },
    WebSocketModule: {
      connect(url, protocols, { headers } = {}, id) {
        const socket = new WebSocket(request.locate(url), protocols ?? [], { headers });
        sockets.set(id, socket);
        socket.on('open', () => emit('websocketOpen', { id, protocol: socket.protocol }));
        socket.on('message', (data, isBinary) =>
          emit('websocketMessage', {
            id,
            type: isBinary ? 'binary' : 'text',
            data: Buffer.from(data).toString(isBinary ? 'base64' : 'utf8'),
          }),
        );
        socket.on('close', (code, reason) =>
          emit('websocketClosed', { id, code, reason: String(reason), clean: true }),
        );
        socket.on('error', (error) => emit('websocketFailed', { id, message: String(error) }));
      },
      send: (text, id) => sockets.get(id)?.send(text),
      sendBinary: (base64, id) => sockets.get(id)?.send(Buffer.from(base64, 'base64')),
      ping: (id) => sockets.get(id)?.ping(),
      close(code, reason, id) {
        sockets.get(id)?.close(code || 1000, reason);
        sockets.delete(id);
      },
      ...listeners,
    },
    BlobModule: {
      getConstants: () => copy({ BLOB_URI_SCHEME: 'blob', BLOB_URI_HOST: null }),
      addNetworkingHandler: nothing,
      addWebSocketHandler: nothing,
      removeWebSocketHandler: nothing,
      createFromParts: nothing,
      release: nothing,
    },
    FileReaderModule: {
      readAsText: () => answer(async () => ''),
      readAsDataURL: () => answer(async () => ''),
    },
    ShareModule: { share: () => answer(async () => ({ action: 'sharedAction' })) },
    ActionSheetManager: { showShareActionSheetWithOptions: (_, __, tell) => tell(true) },
    LinkingManager: {
      getInitialURL: () => answer(async () => link ?? null),
      openURL: () => answer(async () => null),
      ...listeners,
    },
    IntentAndroid: {
      getInitialURL: () => answer(async () => link ?? null),
      openURL: () => answer(async () => null),
    },
    RNCSafeAreaContext: {
      getConstants: () => copy({ initialWindowMetrics: { insets, frame: { x: 0, y: 0, ...size } } }),
    },
    RNSModule: {},
    SettingsManager: {
      getConstants: () => copy({ settings: {} }),
      setValues: nothing,
      deleteValues: nothing,
    },
    // Only development bundles ask for these.
    DevSettings: { addMenuItem: nothing, onFastRefresh: nothing, reload: nothing, ...listeners },
    DevMenu: { show: nothing },
    DevLoadingView: { showMessage: nothing, hide: nothing },
    ...firebase,
    ...more,
  };

  const missing = new Set();
  const known = new Map();
  const find = app.run(`(module, name, tell) => new Proxy(module, {
    get(target, key) {
      if (key in target || typeof key === 'symbol' || key === 'then') return target[key];
      tell(name + '.' + key);
      return undefined;
    },
  })`);
  return {
    missing,
    stop() {
      for (const socket of sockets.values()) socket.terminate();
      for (const abort of requests.values()) abort.abort();
    },
    get(name) {
      if (!modules[name]) {
        missing.add(name);
        return null;
      }
      if (!known.has(name)) {
        const own = Object.assign(app.run('({})'), modules[name]);
        known.set(
          name,
          find(own, name, (call) => missing.add(call)),
        );
      }
      return known.get(name);
    },
  };
}
