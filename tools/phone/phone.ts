// A simulated phone in Node: starts the app's bundle, and has functions to look at the screen, tap and type.
import { existsSync, globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import vm from 'node:vm';
import { draw } from './draw.ts';
import { installExpo } from './expo/expo.ts';
import { createFaultFinder } from './faults.ts';
import { createGestures } from './gestures.ts';
import { installGlobals } from './globals.ts';
import { createKeyboard } from './keyboard.ts';
import { createModules } from './modules.ts';
import { createReanimated } from './reanimated.ts';
import type { Request } from './requests.ts';
import { createRuntime } from './runtime.ts';
import { boxOf } from './screen/positions.ts';
import { createScreen } from './screen/screen.ts';
import { createPageStacks } from './pageStacks.ts';
import { registerFont } from './screen/text.ts';
import { createSight } from './sight.ts';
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
  edit?: (code: string) => string;
}

const project = join(import.meta.dirname, '../..');
const insetsOf = {
  ios: { top: 59, right: 0, bottom: 34, left: 0 },
  android: { top: 24, right: 0, bottom: 24, left: 0 },
};
/** The fixed address of the back end in the bundle. Requests replace it with the real one. */
const namedBackend = /^(http|ws)s?:\/\/backend\.phone:4000/;

export type Phone = ReturnType<typeof startPhone>;

export function startPhone(options: PhoneOptions) {
  const { platform, backend, bundle, edit } = options;
  const { size = { width: 390, height: 844 }, insets = insetsOf[platform] } = options;
  const density = 3;

  /** What the app threw, or logged as a warning or an error. */
  const problems: { level: string; text: string }[] = [];
  function note(level: string, args: unknown[]) {
    const text = args.map(toText).join(' ');
    if (process.env.PHONE_LOG) console.log(`[${level}]`, text.slice(0, 3000));
    // React Native also reports each logged error to the native side. Don't count it twice.
    if (!['log', 'info', 'debug', 'native'].includes(level)) problems.push({ level, text });
  }
  const report = (error: unknown) => note('thrown', [error]);
  const app = createRuntime('app', (error) => {
    try {
      app.global.ErrorUtils.reportFatalError(error);
    } catch (second) {
      report(second);
    }
  });
  registerFonts();

  const locate = (url: string) =>
    url.replace(namedBackend, (_, scheme: string) => backend.replace(/^http/, scheme));
  const request: Request = Object.assign(
    (url: string, init?: RequestInit) => {
      const headers = new Headers(init?.headers);
      // The back end uses this host for URLs in its responses, so that the phone can load them.
      headers.set('x-forwarded-host', URL.parse(url)?.host ?? '');
      const ask = () => fetch(locate(url), { ...init, headers });
      return ask().catch((error) => {
        // If the server has just closed the kept-alive connection, phones retry the request. `fetch` doesn't.
        if (!/SOCKET|ECONNRESET/.test(error.cause?.code)) throw error;
        return ask();
      });
    },
    { locate },
  );
  let call: (name: string) => Functions;
  const emit = (name: string, ...args: unknown[]) =>
    app.guard(() => call('RCTDeviceEventEmitter').emit!(name, ...args.map(app.copy)));

  const screen = createScreen({ app, platform, size, insets, density, report });
  const worklets = createWorklets(app, report);
  const gestures = createGestures(screen);
  const modules = createModules({
    ...{ app, platform, size, density, insets, link: options.link, request, emit, note },
    hasFirebase: options.hasFirebase ?? true,
    tappedPush: options.tappedPush,
    more: {
      NativeDOMCxx: screen.dom,
      WorkletsModule: worklets.turboModule,
      ReanimatedModule: createReanimated(app, worklets, screen).turboModule,
      RNGestureHandlerModule: gestures.turboModule,
    },
  });
  call = installGlobals({ app, screen, modules, note });
  const players: { playing: boolean; pause: () => void }[] = [];
  const surroundings = {
    ...{ app, platform, project, insets, request, emit, players, link: options.link },
    language: options.language ?? 'en-US',
    storage: options.storage ?? { secrets: new Map() },
    locateAsset: (url: string) => locateAsset(bundle, url),
  };
  installExpo(surroundings, (name) => modules.missing.add(`expo ${name}`));
  let lastChange = Date.now();
  screen.listenToCommits(() => void (lastChange = Date.now()));
  const keyboard = createKeyboard({ screen, platform, emit, size, insets });
  const screens = createPageStacks({ screen, platform, keyboard });
  const touch = createTouch({ screen, gestures, platform, keyboard });

  function onRejection(reason: unknown) {
    if (!app.tellRejected(reason)) note('rejected', [reason]);
  }
  process.on('unhandledRejection', onRejection);
  scriptOf(bundle, edit).runInContext(app.context);
  const parameters = app.copy({ rootTag: 1, initialProps: {}, fabric: true });
  app.guard(() => app.global.RN$AppRegistry.runApplication('main', parameters));

  const sight = createSight({ screen, size, keyboard, touch });
  const { see, isSeen, isTouchable, isDisabled, isInSight, middleOf, textOf } = sight;

  return {
    ...{ platform, size, insets, app, problems, emit, screen, keyboard, touch },
    ...sight,
    ...createFaultFinder({ sight, platform, size, keyboard }),
    boxOf,
    /** Native modules and functions that the app asked for but that aren't simulated. */
    missing: modules.missing,

    /** Taps the middle of the view with this text or label. Waits until the view is enabled and nothing covers it. */
    async tap(wanted: string | RegExp, hold?: number) {
      const view = await see(wanted, undefined, (one) => isSeen(one) && isTouchable(one) && !isDisabled(one));
      return touch.tap(...middleOf(view), { hold });
    },
    /** Types into the focused field. Waits until a field has the focus. */
    async type(text: string) {
      // Fields get the focus with a short delay.
      for (const until = Date.now() + 5000; !keyboard.focused && Date.now() < until;) await wait(300);
      const field = keyboard.focused;
      await keyboard.type(text);
      if (field && !field.isGone && !isInSight(field))
        note('hidden', [`the field into which "${text}" was typed isn't visible`]);
    },
    /** Leaves the app ("background"), covers it for a moment ("inactive"), or returns to it ("active"). */
    setAppState(state: 'background' | 'inactive' | 'active') {
      // The system pauses all videos, and doesn't resume them later.
      if (state === 'background') for (const player of players) player.pause();
      emit('appStateDidChange', { app_state: state });
    },
    playingVideos: () => players.filter(({ playing }) => playing).length,
    /** The messages of the errors that the app has reported to Firebase. */
    crashReports: modules.crashReports,
    /** The ids of the open websockets. */
    sockets: modules.sockets,
    /** Waits until the page stops changing, but at most 3 seconds, because some pages never stop. */
    async settle() {
      const until = Date.now() + 3000;
      // The last action may take a moment to change the page.
      do await wait(100);
      while (Date.now() - lastChange < 400 && Date.now() < until);
    },
    /** Goes back with Android's back button, which hides an open keyboard first, or with the swipe on iOS. */
    back() {
      if (platform === 'ios') screens.swipeBack(touch.hit(3, size.height * 0.45));
      else if (keyboard.height) keyboard.hide();
      else emit('hardwareBackPress');
    },
    /** Returns the tree of views as text, with their positions. For debugging. */
    describe(view = screen.root, depth = 0): string {
      if (!view) return 'the screen is empty';
      const { x, y, width, height } = view.frame;
      const frame = [x, y, width, height].map(Math.round).join();
      const own = `${'  '.repeat(depth)}${view.name} ${frame} ${textOf(view)}`;
      return [own, ...view.children.map((child) => this.describe(child, depth + 1))].join('\n');
    },
    picture(path: string) {
      const load = async (uri: string) => {
        if (/^https?:/.test(uri)) return Buffer.from(await (await request(uri)).arrayBuffer());
        const local = uri.replace('file://', '');
        return readFileSync(existsSync(local) ? local : locateAsset(bundle, uri));
      };
      return draw({ screen, path, load, keyboard });
    },
    stop() {
      app.stop();
      worklets.ui.stop();
      modules.stop();
      process.off('unhandledRejection', onRejection);
    },
  };
}

function toText(value: unknown): string {
  if (typeof value === 'string') return value;
  return (value as Error | undefined)?.stack ?? JSON.stringify(value) ?? String(value);
}

/** The compiled bundles. Later phones reuse them, because compiling 9 MB of code takes a while. */
const scripts = new Map<string, vm.Script>();
function scriptOf(bundle: string, edit?: (code: string) => string) {
  const read = () => readFileSync(join(bundle, 'app.js'), 'utf8');
  if (edit) return new vm.Script(edit(read()), { filename: 'app.js' });
  const known = scripts.get(bundle) ?? new vm.Script(read(), { filename: 'app.js' });
  scripts.set(bundle, known);
  return known;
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
function locateAsset(bundle: string, url: string) {
  const name = url.replace(/^.*\//, '');
  const [found] = globSync(`assets/**/${name}*`, { cwd: bundle });
  return join(bundle, found ?? `missing/${name}`);
}
