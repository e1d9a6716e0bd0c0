// Expo modules that describe the phone, and modules whose functions have no effect here.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { defineModules } from './defineModules.ts';

export const device = defineModules({
  host: ({ app, platform, project, insets, link, language }) => ({
    platform,
    language,
    link: link ?? null,
    statusBarHeight: insets.top,
    manifest: app.copy(JSON.parse(readFileSync(join(project, 'app.json'), 'utf8')).expo),
  }),

  modules: ({ SharedObject, noop, asyncNoop, createPermissionFunctions }, host) => ({
    ExponentConstants: {
      manifest: host.manifest,
      executionEnvironment: 'bare',
      statusBarHeight: host.statusBarHeight,
      appOwnership: null,
      getWebViewUserAgentAsync: asyncNoop,
    },
    ExpoApplication: {
      applicationName: 'Ombrel',
      applicationId: 'app.ombrel.mobile',
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
      getAndroidId: () => 'android-id',
      getIosIdForVendorAsync: async () => 'ios-id',
    },
    ExpoDevice: {
      isDevice: true,
      brand: 'x',
      manufacturer: 'x',
      modelName: 'Phone',
      modelId: 'x',
      osName: host.platform,
      osVersion: '16',
      deviceType: 1,
      deviceName: 'Phone',
      hasPlatformFeatureAsync: async () => true,
    },
    ExpoLocalization: {
      getLocales: () => [
        {
          languageTag: host.language,
          languageCode: host.language.split('-')[0],
          regionCode: 'US',
          textDirection: 'ltr',
          measurementSystem: 'us',
        },
      ],
      getCalendars: () => [{ calendar: 'gregory', timeZone: 'UTC', uses24hourClock: false, firstWeekday: 1 }],
    },
    ExpoLinking: { getLinkingURL: () => host.link },
    ExpoNetwork: {
      getNetworkStateAsync: async () => ({ type: 'WIFI', isConnected: true, isInternetReachable: true }),
    },
    ExpoScreenOrientation: {
      lockAsync: asyncNoop,
      lockPlatformAsync: asyncNoop,
      unlockAsync: asyncNoop,
      getOrientationAsync: async () => 1,
      getOrientationLockAsync: async () => 3,
      supportsOrientationLockAsync: async () => true,
    },
    ExpoSplashScreen: {
      preventAutoHideAsync: async () => true,
      hideAsync: asyncNoop,
      hide: noop,
      setOptions: noop,
      internalPreventAutoHideAsync: async () => true,
      internalMaybeHideAsync: async () => true,
    },
    ExpoHaptics: {
      notificationAsync: asyncNoop,
      impactAsync: asyncNoop,
      selectionAsync: asyncNoop,
      performHapticsAsync: asyncNoop,
    },
    ExpoClipboard: {
      getStringAsync: async () => '',
      setStringAsync: async () => true,
      hasStringAsync: async () => false,
    },
    ExpoCrypto: {
      getRandomValues: (values: Uint8Array) => {
        for (let i = 0; i < values.length; i++) values[i] = Math.random() * 256;
      },
    },
    ExpoCryptoAES: { EncryptionKey: SharedObject, SealedData: SharedObject },
    ExpoStatusBar: {},
    ExpoBlur: {},
    ExpoNotificationPermissionsModule: createPermissionFunctions('notifications'),
    ExpoNotificationChannelManager: { setNotificationChannelAsync: async () => null },
    ExpoNotificationPresenter: { dismissAllNotificationsAsync: async () => {} },
    ExpoBadgeModule: { getBadgeCountAsync: async () => 0, setBadgeCountAsync: async () => true },
    ExpoDocumentPicker: { getDocumentAsync: async () => ({ canceled: true, assets: null }) },
    ExpoSMS: { sendSMSAsync: async () => ({ result: 'sent' }) },
    ExpoSharing: { isAvailableAsync: async () => true, shareAsync: asyncNoop },
  }),
});
