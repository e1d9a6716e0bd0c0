// A simulated phone in Node: starts the app's bundle, and has functions to look at the screen, tap and type.
import { existsSync, globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import vm from 'node:vm';
import { drawScreenshot } from './drawScreenshot.ts';
import { installExpo } from './expo/installExpo.ts';
import { createLayoutChecks } from './layoutChecks.ts';
import { createGestures } from './gestures.ts';
import { installGlobals } from './globals.ts';
import { createKeyboard } from './keyboard.ts';
import { createModules } from './modules.ts';
import { createReanimated } from './reanimated.ts';
import type { RequestFunction } from './requests.ts';
import { createRuntime } from './runtime.ts';
import { boxOf } from './screen/positions.ts';
import { createScreen } from './screen/screen.ts';
import { createPageStacks } from './pageStacks.ts';
import { registerFont } from './screen/text.ts';
import { createViewFinder } from './viewFinder.ts';
import { createTouch } from './touch.ts';
import type { Edges, Functions, Platform, Storage } from './types.ts';
import { createWorklets } from './worklets.ts';

export interface PhoneOptions {
  platform: Platform;
  /** The address of the back end. */
  backend: string;
  /** A folder created by `bundle.ts`. */
  bundle: string;
  storage?: Storage;
  /** A link that starts the app. */
  link?: string;
  language?: string;
  /** False for an app that was built without a Firebase project. */
  hasFirebase?: boolean;
  /** The data of the push notification whose tap starts the app. */
  tappedPush?: object;
  size?: { width: number; height: number };
  insets?: Edges;
  /** Changes the code of the bundle, for example to try a fix. */
  editBundle?: (code: string) => string;
}

const project = join(import.meta.dirname, '../..');
const defaultInsets = {
  ios: { top: 59, right: 0, bottom: 34, left: 0 },
  android: { top: 24, right: 0, bottom: 24, left: 0 },
};
/** The fixed address of the back end in the bundle. Requests replace it with the real one. */
const placeholderBackend = /^(http|ws)s?:\/\/backend\.phone:4000/;

export type Phone = ReturnType<typeof startPhone>;

export function startPhone(options: PhoneOptions) {
  const { platform, backend, bundle, editBundle } = options;
  const { size = { width: 390, height: 844 }, insets = defaultInsets[platform] } = options;
  const density = 3;

  /** Uncaught errors of the app, and its logged warnings and errors. */
  const problems: { level: string; text: string }[] = [];
  function log(level: string, args: unknown[]) {
    const text = args.map(describeValue).join(' ');
    if (process.env.PHONE_LOG) console.log(`[${level}]`, text.slice(0, 3000));
    // React Native also reports each logged error to the native side. Don't count it twice.
    if (!['log', 'info', 'debug', 'native'].includes(level)) problems.push({ level, text });
  }
  const reportThrownError = (error: unknown) => log('thrown', [error]);
  const app = createRuntime('app', (error) => {
    try {
      app.global.ErrorUtils.reportFatalError(error);
    } catch (reportingError) {
      reportThrownError(reportingError);
    }
  });
  registerFonts();

  const resolveUrl = (url: string) =>
    url.replace(placeholderBackend, (_, scheme: string) => backend.replace(/^http/, scheme));
  const request: RequestFunction = Object.assign(
    (url: string, init?: RequestInit) => {
      const headers = new Headers(init?.headers);
      // The back end uses this host for URLs in its responses, so that the phone can load them.
      headers.set('x-forwarded-host', URL.parse(url)?.host ?? '');
      const send = () => fetch(resolveUrl(url), { ...init, headers });
      return send().catch((error) => {
        // If the server has just closed the kept-alive connection, phones retry the request. `fetch` doesn't.
        if (!/SOCKET|ECONNRESET/.test(error.cause?.code)) throw error;
        return send();
      });
    },
    { resolveUrl },
  );
  let getAppModule: (name: string) => Functions;
  const emit = (name: string, ...args: unknown[]) =>
    app.callSafely(() => getAppModule('RCTDeviceEventEmitter').emit!(name, ...args.map(app.copy)));

  const screen = createScreen({ app, platform, size, insets, density, reportThrownError });
  const worklets = createWorklets(app, reportThrownError);
  const gestures = createGestures(screen);
  const modules = createModules({
    ...{ app, platform, size, density, insets, link: options.link, request, emit, log },
    hasFirebase: options.hasFirebase ?? true,
    tappedPush: options.tappedPush,
    otherModules: {
      NativeDOMCxx: screen.dom,
      WorkletsModule: worklets.turboModule,
      ReanimatedModule: createReanimated(app, worklets, screen).turboModule,
      RNGestureHandlerModule: gestures.turboModule,
    },
  });
  getAppModule = installGlobals({ app, screen, modules, log });
  const videoPlayers: { playing: boolean; pause: () => void }[] = [];
  const context = {
    ...{ app, platform, project, insets, request, emit, videoPlayers, link: options.link },
    language: options.language ?? 'en-US',
    storage: options.storage ?? { secrets: new Map() },
    locateAsset: (url: string) => findAsset(bundle, url),
  };
  installExpo(context, (name) => modules.missingModules.add(`expo ${name}`));
  let lastChange = Date.now();
  screen.listenToCommits(() => void (lastChange = Date.now()));
  const keyboard = createKeyboard({ screen, platform, emit, size, insets });
  const pageStacks = createPageStacks({ screen, platform, keyboard });
  const touch = createTouch({ screen, gestures, platform, keyboard });

  function onRejection(reason: unknown) {
    if (!app.reportRejection(reason)) log('rejected', [reason]);
  }
  process.on('unhandledRejection', onRejection);
  compileBundle(bundle, editBundle).runInContext(app.context);
  const parameters = app.copy({ rootTag: 1, initialProps: {}, fabric: true });
  app.callSafely(() => app.global.RN$AppRegistry.runApplication('main', parameters));

  const viewFinder = createViewFinder({ screen, size, keyboard, touch });
  const { waitFor, isVisible, isTappable, isDisabled, isInVisibleArea, centerOf, textOf } = viewFinder;

  return {
    ...{ platform, size, insets, app, problems, emit, screen, keyboard, touch },
    ...viewFinder,
    ...createLayoutChecks({ viewFinder, platform, size, keyboard }),
    boxOf,
    /** Native modules and functions that the app asked for but that aren't simulated. */
    missingModules: modules.missingModules,

    /** Taps the middle of the view with this text or label. Waits until the view is enabled and nothing covers it. */
    async tap(textOrLabel: string | RegExp, holdTime?: number) {
      const view = await waitFor(
        textOrLabel,
        undefined,
        (candidate) => isVisible(candidate) && isTappable(candidate) && !isDisabled(candidate),
      );
      return touch.tap(...centerOf(view), { holdTime });
    },
    /** Types into the focused field. Waits until a field has the focus. */
    async type(text: string) {
      // Fields get the focus with a short delay.
      for (const deadline = Date.now() + 5000; !keyboard.focusedField && Date.now() < deadline;)
        await wait(300);
      const field = keyboard.focusedField;
      await keyboard.type(text);
      if (field && !field.isRemoved && !isInVisibleArea(field))
        log('hidden', [`the field into which "${text}" was typed isn't visible`]);
    },
    /** Leaves the app ("background"), covers it for a moment ("inactive"), or returns to it ("active"). */
    setAppState(state: 'background' | 'inactive' | 'active') {
      // The system pauses all videos, and doesn't resume them later.
      if (state === 'background') for (const player of videoPlayers) player.pause();
      emit('appStateDidChange', { app_state: state });
    },
    playingVideos: () => videoPlayers.filter(({ playing }) => playing).length,
    /** The messages of the errors that the app has reported to Firebase. */
    crashReports: modules.crashReports,
    /** The ids of the open websockets. */
    openSockets: modules.openSockets,
    /** Waits until the page stops changing, but at most 3 seconds, because some pages never stop. */
    async settle() {
      const deadline = Date.now() + 3000;
      // The last action may take a moment to change the page.
      do await wait(100);
      while (Date.now() - lastChange < 400 && Date.now() < deadline);
    },
    /** Goes back with Android's back button, which hides an open keyboard first, or with the swipe on iOS. */
    back() {
      if (platform === 'ios') pageStacks.swipeBack(touch.viewAt(3, size.height * 0.45));
      else if (keyboard.height) keyboard.hide();
      else emit('hardwareBackPress');
    },
    /** Returns the tree of views as text, with their positions. For debugging. */
    describe(view = screen.root, depth = 0): string {
      if (!view) return 'the screen is empty';
      const { x, y, width, height } = view.frame;
      const frame = [x, y, width, height].map(Math.round).join();
      const description = `${'  '.repeat(depth)}${view.name} ${frame} ${textOf(view)}`;
      return [description, ...view.children.map((child) => this.describe(child, depth + 1))].join('\n');
    },
    saveScreenshot(file: string) {
      const load = async (uri: string) => {
        if (/^https?:/.test(uri)) return Buffer.from(await (await request(uri)).arrayBuffer());
        const path = uri.replace('file://', '');
        return readFileSync(existsSync(path) ? path : findAsset(bundle, uri));
      };
      return drawScreenshot({ platform, screen, file, load, keyboard });
    },
    stop() {
      app.stop();
      worklets.ui.stop();
      modules.stop();
      process.off('unhandledRejection', onRejection);
    },
  };
}

function describeValue(value: unknown): string {
  if (typeof value === 'string') return value;
  return (value as Error | undefined)?.stack ?? JSON.stringify(value) ?? String(value);
}

/** The compiled bundles. Later phones reuse them, because compiling 9 MB of code takes a while. */
const compiledBundles = new Map<string, vm.Script>();
function compileBundle(bundle: string, edit?: (code: string) => string) {
  const read = () => readFileSync(join(bundle, 'app.js'), 'utf8');
  if (edit) return new vm.Script(edit(read()), { filename: 'app.js' });
  const script = compiledBundles.get(bundle) ?? new vm.Script(read(), { filename: 'app.js' });
  compiledBundles.set(bundle, script);
  return script;
}

/** Registers the fonts that `app.json` adds to the native projects. */
function registerFonts() {
  const { plugins } = JSON.parse(readFileSync(join(project, 'app.json'), 'utf8')).expo;
  const [, fonts] = plugins.find((plugin: unknown) => Array.isArray(plugin) && plugin[0] === 'expo-font');
  for (const { fontFamily, fontDefinitions } of fonts.android.fonts)
    for (const { path, weight, style } of fontDefinitions)
      registerFont(join(project, path), { family: fontFamily, weight, style });
}

/** Finds an asset of the bundle. Android refers to it by its name without an extension, iOS by its path. */
function findAsset(bundle: string, url: string) {
  const name = url.replace(/^.*\//, '');
  const [asset] = globSync(`assets/**/${name}*`, { cwd: bundle });
  return join(bundle, asset ?? `missing/${name}`);
}
