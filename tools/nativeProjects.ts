// Generates the native projects as a phone build does, and checks settings that they must contain. Works offline.
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { cpSync, globSync, readFileSync, symlinkSync } from 'node:fs';
import { join } from 'node:path';
import { languages } from '../src/localization/languages.ts';
import { temporaryFolder } from './temporaryFolder.ts';

const project = join(import.meta.dirname, '..');
const copy = temporaryFolder();
const taken = [
  'app.json',
  'package.json',
  'index.ts',
  'plugins',
  'firebase',
  'firebase.json',
  'assets',
  'packages',
];
for (const name of taken) cpSync(join(project, name), join(copy, name), { recursive: true });
symlinkSync(join(project, 'node_modules'), join(copy, 'node_modules'));
const read = (path: string) => readFileSync(join(copy, path), 'utf8');

execFileSync(process.execPath, ['node_modules/.bin/expo', 'prebuild', '--no-install'], {
  cwd: copy,
  // Expo doesn't delete its copy of the project template, so use a folder that is deleted at the end.
  env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', TMPDIR: temporaryFolder() },
  stdio: ['ignore', 'ignore', 'inherit'],
});

// Firebase's Swift packages can't be linked statically: `pod install` would fail.
assert.match(read('ios/Podfile'), /^\$RNFirebaseDisableSPM = true$/m);
// The app must also start without a Firebase project.
assert.match(
  read('ios/Ombrel/AppDelegate.swift'),
  /"GOOGLE_APP_ID"\] != nil \{\s+FirebaseApp\.configure\(\)/,
);

// Declarations for the app stores: which data leaves the phone, no encryption of its own, and no advertising ID.
const declared = read('ios/Ombrel/PrivacyInfo.xcprivacy');
const sent = ['Contacts', 'PhoneNumber', 'PhotosorVideos', 'EmailsOrTextMessages', 'ProductInteraction'];
for (const data of sent)
  assert.match(declared, new RegExp(`<string>NSPrivacyCollectedDataType${data}</string>`));
assert.match(read('ios/Ombrel.xcodeproj/project.pbxproj'), /PrivacyInfo\.xcprivacy in Resources/);
assert.match(read('ios/Ombrel/Info.plist'), /<key>ITSAppUsesNonExemptEncryption<\/key>\s*<false\/>/);
assert.match(read('ios/Podfile'), /^\$RNFirebaseAnalyticsWithoutAdIdSupport = true$/m);
assert.match(
  read('android/app/src/main/AndroidManifest.xml'),
  /"com\.google\.android\.gms\.permission\.AD_ID" tools:node="remove"/,
);

// None of the app's languages is written from right to left.
assert.match(read('android/app/src/main/AndroidManifest.xml'), /android:supportsRtl="false"/);
// The app starts in portrait orientation. Only full-screen videos may rotate.
assert.match(read('android/app/src/main/AndroidManifest.xml'), /android:screenOrientation="portrait"/);
const turns = /<key>UISupportedInterfaceOrientations<\/key>\s*<array>([^]*?)<\/array>/;
assert.doesNotMatch(turns.exec(read('ios/Ombrel/Info.plist'))![1]!, /Landscape/);
const activity = read('android/app/src/main/java/app/ombrel/mobile/MainActivity.kt');
assert.match(activity, /FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY[^}]+intent\.data = null[^]+super\.onCreate/);

// Web pages must not get the camera. The build renames the library's method that grants it. Fails if the library still
// has such a method afterwards, for example because of an update.
const leftOut = /projectDir, '(.+?)'[^]+replaceFirst\(\/(.+?)\/, '(.+?)'/.exec(read('android/build.gradle'));
assert(leftOut, 'The Android build lets every web page use the camera');
const [, client = '', answer = '', unused = ''] = leftOut;
assert.doesNotMatch(
  read(`node_modules/react-native-webview/android/${client}`).replace(new RegExp(answer), unused),
  /\bonPermissionRequest\(/,
);

// The reasons for permissions must be translated into all languages.
const reasons = read('ios/Ombrel/Info.plist')
  .match(/NS\w+UsageDescription/g)!
  .toSorted();
const translations = globSync('ios/Ombrel/Supporting/*.lproj/InfoPlist.strings', { cwd: copy });
assert.equal(translations.length, languages.length);
for (const path of translations)
  assert.deepEqual(
    read(path)
      .match(/NS\w+UsageDescription/g)
      ?.toSorted(),
    reasons,
  );

// Both platforms must open the same links to the web site, except for the addresses to which other services redirect
// after a sign-in. The Android app receives these as links, too. On iOS, the browser session of the sign-in receives
// them, but only if the web site doesn't list them as links of the app.
const answers = new Set(['/login', '/robloxAuthSuccess']);
const { intentFilters } = JSON.parse(read('app.json')).expo.android;
const association = readFileSync(join(project, 'public/.well-known/apple-app-site-association'), 'utf8');
assert.deepEqual(
  JSON.parse(association).applinks.details[0].components.map((component: { '/': string }) => component['/']),
  intentFilters[0].data
    .map(({ path, pathPrefix }: Record<string, string>) => path ?? `${pathPrefix}*`)
    .filter((path: string) => !answers.has(path)),
);
