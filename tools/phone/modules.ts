// Simulates the native modules of React Native and Firebase. Calls that return nothing to the app (vibrate, log an
// event) have no effect. Modules that aren't listed here don't exist, as in an app that was built without them.
import { createFirebase } from './firebase.ts';
import { createRequests, type RequestFunction } from './requests.ts';
import type { Runtime } from './runtime.ts';
import type { Edges, Functions, Platform, Size, Untyped } from './types.ts';

interface Options {
  app: Runtime;
  platform: Platform;
  size: Size;
  density: number;
  insets: Edges;
  /** A link that starts the app. */
  link?: string;
  hasFirebase: boolean;
  tappedPush?: object;
  request: RequestFunction;
  emit: (name: string, ...args: unknown[]) => void;
  log: (level: string, args: unknown[]) => void;
  otherModules: Record<string, Functions>;
}

export function createModules({
  app,
  platform,
  size,
  density,
  insets,
  emit,
  request,
  link,
  hasFirebase,
  tappedPush,
  log,
  otherModules,
}: Options) {
  const isIos = platform === 'ios';
  const copy = app.copy;
  const createPromise = app.run('(work) => new Promise((resolve, reject) => work(resolve, reject))');
  /** Runs `work` in Node. Returns a promise of the app's engine with a copy of the result. */
  const createAppPromise = (work: () => Promise<unknown>): Untyped =>
    createPromise((resolve: (value: unknown) => void, reject: (error: unknown) => void) =>
      work().then((value) => resolve(copy(value)), reject),
    );
  const noop = () => {};
  const listeners = { addListener: noop, removeListeners: noop };
  const screenSize = { ...size, scale: density, fontScale: 1 };
  const screenPixels = {
    width: size.width * density,
    height: size.height * density,
    scale: density,
    fontScale: 1,
    densityDpi: density * 160,
  };
  const dimensions = isIos
    ? { window: screenSize, screen: screenSize }
    : { windowPhysicalPixels: screenPixels, screenPhysicalPixels: screenPixels };

  // Animations of React Native's own `Animated` end at once.
  const animated: Functions = Object.fromEntries(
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
    ].map((name) => [name, noop]),
  );
  animated.getValue = (_, callback) => callback(0);
  animated.startAnimatingNode = (_, __, ___, callback) =>
    void app.global.setTimeout(() => callback?.(copy({ finished: true })), 0);

  const requests = createRequests({ isIos, request, emit });
  const firebase = createFirebase({ request, emit, copy, createAppPromise, hasFirebase, tappedPush });
  /** The phone's settings are another app, so this app goes to the background. */
  const openSettings = () =>
    createAppPromise(async () => emit('appStateDidChange', { app_state: 'background' }));
  const modules: Record<string, Functions> = {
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
      reportMark: noop,
      reportMeasure: noop,
      clearMarks: noop,
      clearMeasures: noop,
    },
    ExceptionsManager: {
      reportException: (data) => log('native', [data.message]),
      updateExceptionMessage: noop,
    },
    UIManager: { getConstants: () => copy({}), ...listeners },
    AppState: {
      getConstants: () => copy({ initialAppState: 'active' }),
      getCurrentAppState: (callback) => callback(copy({ app_state: 'active' })),
      ...listeners,
    },
    Appearance: { getColorScheme: () => 'light', setColorScheme: noop, ...listeners },
    I18nManager: {
      getConstants: () => copy({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }),
    },
    StatusBarManager: {
      getConstants: () => copy({ HEIGHT: insets.top }),
      setStyle: noop,
      setHidden: noop,
      getHeight: (callback) => callback(copy({ height: insets.top })),
      ...listeners,
    },
    KeyboardObserver: listeners,
    AccessibilityInfo: {
      isReduceMotionEnabled: (callback) => callback(false),
      isTouchExplorationEnabled: (callback) => callback(false),
      isAccessibilityServiceEnabled: (callback) => callback(false),
      announceForAccessibility: noop,
      setAccessibilityFocus: noop,
    },
    AccessibilityManager: {
      getCurrentReduceMotionState: (callback) => callback(false),
      getCurrentVoiceOverState: (callback) => callback(false),
      announceForAccessibility: noop,
      setAccessibilityFocus: noop,
      ...listeners,
    },
    DeviceEventManager: { invokeDefaultBackPressHandler: noop },
    SoundManager: { playTouchSound: noop },
    Vibration: { vibrate: noop, cancel: noop },
    Clipboard: { getString: () => createAppPromise(async () => ''), setString: noop },
    ImageLoader: {
      getSize: () => createAppPromise(async () => (isIos ? [100, 100] : { width: 100, height: 100 })),
      prefetchImage: () => createAppPromise(async () => true),
    },
    BlobModule: {
      getConstants: () => copy({ BLOB_URI_SCHEME: 'blob', BLOB_URI_HOST: null }),
      addNetworkingHandler: noop,
      addWebSocketHandler: noop,
      removeWebSocketHandler: noop,
      createFromParts: noop,
      release: noop,
    },
    FileReaderModule: {
      readAsText: () => createAppPromise(async () => ''),
      readAsDataURL: () => createAppPromise(async () => ''),
    },
    ShareModule: { share: () => createAppPromise(async () => ({ action: 'sharedAction' })) },
    ActionSheetManager: { showShareActionSheetWithOptions: (_, __, callback) => callback(true) },
    LinkingManager: {
      getInitialURL: () => createAppPromise(async () => link ?? null),
      openURL: () => createAppPromise(async () => null),
      openSettings,
      ...listeners,
    },
    IntentAndroid: {
      getInitialURL: () => createAppPromise(async () => link ?? null),
      openURL: () => createAppPromise(async () => null),
      openSettings,
    },
    // Without a client ID, the app never calls this module to sign in.
    RNGoogleSignin: { getConstants: () => copy({}) },
    RNCWebViewModule: { shouldStartLoadWithLockIdentifier: noop },
    RNCSafeAreaContext: {
      getConstants: () => copy({ initialWindowMetrics: { insets, frame: { x: 0, y: 0, ...size } } }),
    },
    RNSModule: {},
    SettingsManager: {
      getConstants: () => copy({ settings: {} }),
      setValues: noop,
      deleteValues: noop,
    },
    // Only development bundles use these modules.
    DevSettings: { addMenuItem: noop, onFastRefresh: noop, reload: noop, ...listeners },
    DevMenu: { show: noop },
    DevLoadingView: { showMessage: noop, hide: noop },
    ...requests.modules,
    ...firebase.modules,
    ...otherModules,
  };

  const missingModules = new Set<string>();
  const moduleCache = new Map<string, Untyped>();
  /** Returns a proxy that reports each missing function which the app reads. */
  const wrapModule = app.run(`(module, name, reportMissing) => new Proxy(module, {
    get(target, key) {
      if (key in target || typeof key === 'symbol' || key === 'then') return target[key];
      reportMissing(name + '.' + key);
      return undefined;
    },
  })`);
  return {
    missingModules,
    crashReports: firebase.crashReports,
    stop: requests.stop,
    openSockets: requests.openSockets,
    get(name: string): Untyped {
      if (!modules[name]) {
        missingModules.add(name);
        return null;
      }
      if (!moduleCache.has(name)) {
        const appModule = Object.assign(app.run('({})'), modules[name]);
        moduleCache.set(
          name,
          wrapModule(appModule, name, (call: string) => missingModules.add(call)),
        );
      }
      return moduleCache.get(name);
    },
  };
}
