// Generates the native projects, as a phone build does, and looks for what must stand in them. Nothing is downloaded.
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
  // Expo leaves the template there that it makes them from.
  env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', TMPDIR: temporaryFolder() },
  stdio: ['ignore', 'ignore', 'inherit'],
});

// Firebase as Swift packages can't be linked statically: `pod install` stops.
assert.match(read('ios/Podfile'), /^\$RNFirebaseDisableSPM = true$/m);
// Without a Firebase project of its own the app starts all the same.
assert.match(
  read('ios/Ombrel/AppDelegate.swift'),
  /"GOOGLE_APP_ID"\] != nil \{\s+FirebaseApp\.configure\(\)/,
);

// What the stores ask: which data leaves the phone, whether there is encryption of its own, and no advertising IDs.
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

// None of the app's languages is written from the right.
assert.match(read('android/app/src/main/AndroidManifest.xml'), /android:supportsRtl="false"/);
// The app stands upright from its first moment; only a video on the whole screen turns it.
assert.match(read('android/app/src/main/AndroidManifest.xml'), /android:screenOrientation="portrait"/);
const turns = /<key>UISupportedInterfaceOrientations<\/key>\s*<array>([^]*?)<\/array>/;
assert.doesNotMatch(turns.exec(read('ios/Ombrel/Info.plist'))![1]!, /Landscape/);
const activity = read('android/app/src/main/java/app/ombrel/mobile/MainActivity.kt');
assert.match(activity, /FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY[^}]+intent\.data = null[^]+super\.onCreate/);

// A page of the web gets no camera: what the build leaves out has to be there, also in a later version of the library.
const leftOut = /projectDir, '(.+?)'[^]+replaceFirst\(\/(.+?)\/, '(.+?)'/.exec(read('android/build.gradle'));
assert(leftOut, 'Android lets every page use the camera');
const [, client = '', answer = '', unused = ''] = leftOut;
assert.doesNotMatch(
  read(`node_modules/react-native-webview/android/${client}`).replace(new RegExp(answer), unused),
  /\bonPermissionRequest\(/,
);

// Whoever is asked for a permission reads the reason in their own language.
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

// Both phones open the same links of the web site. Those with which other services lead back after a sign-in come to an
// Android app as links too; an iPhone hands them to whoever asked, unless the site gives them to the app.
const answers = new Set(['/login', '/robloxAuthSuccess']);
const { intentFilters } = JSON.parse(read('app.json')).expo.android;
const association = readFileSync(join(project, 'public/.well-known/apple-app-site-association'), 'utf8');
assert.deepEqual(
  JSON.parse(association).applinks.details[0].components.map((component: { '/': string }) => component['/']),
  intentFilters[0].data
    .map(({ path, pathPrefix }: Record<string, string>) => path ?? `${pathPrefix}*`)
    .filter((path: string) => !answers.has(path)),
);
