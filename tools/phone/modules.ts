// Simulates the native modules of React Native and Firebase. Calls that return nothing to the app (vibrate, log an
// event) have no effect. Modules that aren't listed here don't exist, as in an app that was built without them.
import { createFirebase } from './firebase.ts';
import { createRequests, type Request } from './requests.ts';
import type { Runtime } from './runtime.ts';
import type { Edges, Functions, Loose, Platform, Size } from './types.ts';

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
  request: Request;
  emit: (name: string, ...args: unknown[]) => void;
  note: (level: string, args: unknown[]) => void;
  more: Record<string, Functions>;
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
  note,
  more,
}: Options) {
  const isIos = platform === 'ios';
  const copy = app.copy;
  const promise = app.run('(work) => new Promise((settle, refuse) => work(settle, refuse))');
  const answer = (work: () => Promise<unknown>): Loose =>
    promise((settle: (value: unknown) => void, refuse: (error: unknown) => void) =>
      work().then((value) => settle(copy(value)), refuse),
    );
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
    ].map((name) => [name, nothing]),
  );
  animated.getValue = (_, tell) => tell(0);
  animated.startAnimatingNode = (_, __, ___, tell) =>
    void app.global.setTimeout(() => tell?.(copy({ finished: true })), 0);

  const requests = createRequests({ isIos, request, emit });
  const firebase = createFirebase({ request, emit, copy, answer, hasFirebase, tappedPush });
  /** The settings are another app, so this one goes to the background. */
  const openSettings = () => answer(async () => emit('appStateDidChange', { app_state: 'background' }));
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
      getConstants: () => copy({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }),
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
      openSettings,
      ...listeners,
    },
    IntentAndroid: {
      getInitialURL: () => answer(async () => link ?? null),
      openURL: () => answer(async () => null),
      openSettings,
    },
    // Without a client ID, the app never calls this module to sign in.
    RNGoogleSignin: { getConstants: () => copy({}) },
    RNCWebViewModule: { shouldStartLoadWithLockIdentifier: nothing },
    RNCSafeAreaContext: {
      getConstants: () => copy({ initialWindowMetrics: { insets, frame: { x: 0, y: 0, ...size } } }),
    },
    RNSModule: {},
    SettingsManager: {
      getConstants: () => copy({ settings: {} }),
      setValues: nothing,
      deleteValues: nothing,
    },
    // Only development bundles use these modules.
    DevSettings: { addMenuItem: nothing, onFastRefresh: nothing, reload: nothing, ...listeners },
    DevMenu: { show: nothing },
    DevLoadingView: { showMessage: nothing, hide: nothing },
    ...requests.modules,
    ...firebase.modules,
    ...more,
  };

  const missing = new Set<string>();
  const known = new Map<string, Loose>();
  const find = app.run(`(module, name, tell) => new Proxy(module, {
    get(target, key) {
      if (key in target || typeof key === 'symbol' || key === 'then') return target[key];
      tell(name + '.' + key);
      return undefined;
    },
  })`);
  return {
    missing,
    crashReports: firebase.crashReports,
    stop: requests.stop,
    sockets: requests.sockets,
    get(name: string): Loose {
      if (!modules[name]) {
        missing.add(name);
        return null;
      }
      if (!known.has(name)) {
        const own = Object.assign(app.run('({})'), modules[name]);
        known.set(
          name,
          find(own, name, (call: string) => missing.add(call)),
        );
      }
      return known.get(name);
    },
  };
}
