// Generates the native projects as a phone build does, and checks settings that they must contain. Works offline.
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { cpSync, globSync, readFileSync, symlinkSync } from 'node:fs';
import { join } from 'node:path';
import { languages } from '../src/localization/languages.ts';
import { createTemporaryFolder } from './createTemporaryFolder.ts';

const project = join(import.meta.dirname, '..');
const projectCopy = createTemporaryFolder();
const copiedPaths = [
  'app.json',
  'package.json',
  'index.ts',
  'plugins',
  'firebase',
  'firebase.json',
  'assets',
  'packages',
];
for (const name of copiedPaths) cpSync(join(project, name), join(projectCopy, name), { recursive: true });
symlinkSync(join(project, 'node_modules'), join(projectCopy, 'node_modules'));
const readCopy = (path: string) => readFileSync(join(projectCopy, path), 'utf8');

execFileSync(process.execPath, ['node_modules/.bin/expo', 'prebuild', '--no-install'], {
  cwd: projectCopy,
  // Expo doesn't delete its copy of the project template, so use a folder that is deleted at the end.
  env: {
    ...process.env,
    CI: '1',
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    TMPDIR: createTemporaryFolder(),
  },
  stdio: ['ignore', 'ignore', 'inherit'],
});

// Firebase's Swift packages can't be linked statically: `pod install` would fail.
assert.match(readCopy('ios/Podfile'), /^\$RNFirebaseDisableSPM = true$/m);
// The app must also start without a Firebase project.
assert.match(
  readCopy('ios/Ombrel/AppDelegate.swift'),
  /"GOOGLE_APP_ID"\] != nil \{\s+FirebaseApp\.configure\(\)/,
);

// Declarations for the app stores: which data the app collects, no encryption of its own, and no advertising ID.
const privacyManifest = readCopy('ios/Ombrel/PrivacyInfo.xcprivacy');
const collectedData = [
  'Contacts',
  'PhoneNumber',
  'PhotosorVideos',
  'EmailsOrTextMessages',
  'ProductInteraction',
];
for (const data of collectedData)
  assert.match(privacyManifest, new RegExp(`<string>NSPrivacyCollectedDataType${data}</string>`));
assert.match(readCopy('ios/Ombrel.xcodeproj/project.pbxproj'), /PrivacyInfo\.xcprivacy in Resources/);
assert.match(readCopy('ios/Ombrel/Info.plist'), /<key>ITSAppUsesNonExemptEncryption<\/key>\s*<false\/>/);
assert.match(readCopy('ios/Podfile'), /^\$RNFirebaseAnalyticsWithoutAdIdSupport = true$/m);
assert.match(
  readCopy('android/app/src/main/AndroidManifest.xml'),
  /"com\.google\.android\.gms\.permission\.AD_ID" tools:node="remove"/,
);

// None of the app's languages is written from right to left.
assert.match(readCopy('android/app/src/main/AndroidManifest.xml'), /android:supportsRtl="false"/);
// The app starts in portrait orientation. Only full-screen videos may rotate.
assert.match(readCopy('android/app/src/main/AndroidManifest.xml'), /android:screenOrientation="portrait"/);
const iosOrientations = /<key>UISupportedInterfaceOrientations<\/key>\s*<array>([^]*?)<\/array>/;
assert.doesNotMatch(iosOrientations.exec(readCopy('ios/Ombrel/Info.plist'))![1]!, /Landscape/);
// When Android restarts the app, the link that opened it earlier must not open its page again.
const activity = readCopy('android/app/src/main/java/app/ombrel/mobile/MainActivity.kt');
assert.match(activity, /FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY[^}]+intent\.data = null[^]+super\.onCreate/);

// Web pages must not get access to the camera. The build renames the WebView library's method that grants it. This check
// fails if the library still has such a method afterwards, for example because of an update.
const cameraReplacement = /projectDir, '(.+?)'[^]+replaceFirst\(\/(.+?)\/, '(.+?)'/.exec(
  readCopy('android/build.gradle'),
);
assert(cameraReplacement, 'The Android build lets every web page use the camera');
const [, webClientFile = '', cameraMethod = '', replacement = ''] = cameraReplacement;
assert.doesNotMatch(
  readCopy(`node_modules/react-native-webview/android/${webClientFile}`).replace(
    new RegExp(cameraMethod),
    replacement,
  ),
  /\bonPermissionRequest\(/,
);

// The texts that explain permissions must be translated into all languages.
const permissionTexts = readCopy('ios/Ombrel/Info.plist')
  .match(/NS\w+UsageDescription/g)!
  .toSorted();
const translations = globSync('ios/Ombrel/Supporting/*.lproj/InfoPlist.strings', { cwd: projectCopy });
assert.equal(translations.length, languages.length);
for (const path of translations)
  assert.deepEqual(
    readCopy(path)
      .match(/NS\w+UsageDescription/g)
      ?.toSorted(),
    permissionTexts,
  );

// Both platforms must open the same links to the web site, except for the addresses to which other services redirect
// after a sign-in. Android passes these to the app as links, too. On iOS, the sign-in's browser window receives them, but
// only if the web site doesn't list them as links of the app.
const signInRedirects = new Set(['/login', '/robloxAuthSuccess']);
const { intentFilters } = JSON.parse(readCopy('app.json')).expo.android;
const association = readFileSync(join(project, 'public/.well-known/apple-app-site-association'), 'utf8');
assert.deepEqual(
  JSON.parse(association).applinks.details[0].components.map((component: { '/': string }) => component['/']),
  intentFilters[0].data
    .map(({ path, pathPrefix }: Record<string, string>) => path ?? `${pathPrefix}*`)
    .filter((path: string) => !signInRedirects.has(path)),
);
