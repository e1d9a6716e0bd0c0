// A phone in Node: starts the app's bundle and lets one look, touch and type.
import { existsSync, globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import vm from 'node:vm';
import { draw } from './draw.js';
import { installExpo } from './expo.js';
import { createGestures } from './gestures.js';
import { installGlobals } from './globals.js';
import { createKeyboard } from './keyboard.js';
import { createModules } from './modules.js';
import { createReanimated } from './reanimated.js';
import { createRuntime } from './runtime.js';
import { createScreen } from './screen.js';
import { createScreens } from './screens.js';
import { registerFont } from './text.js';
import { createTouch } from './touch.js';
import { createWorklets } from './worklets.js';

const defaults = {
  size: { width: 390, height: 844 },
  density: 3,
  language: 'en-US',
  /** A phone set to a language that is read from the right. */
  isRtl: false,
  /** A link that starts the app. */
  link: undefined,
  /** What is on the phone already: `secrets`, `items` of the app's storage, `photos` to choose from. */
  storage: { secrets: new Map() },
  /** Changes the bundle's text, to try a cure or to switch a feature on. */
  edit: (code) => code,
};
const insetsOf = {
  ios: { top: 59, right: 0, bottom: 34, left: 0 },
  android: { top: 24, right: 0, bottom: 24, left: 0 },
};

export class Phone {
  /** What the app threw, or logged as a warning or an error. */
  problems = [];

  /** `bundle` is a folder that `bundle.js` made, `project` the app's folder, `backend` an address. */
  static start(options) {
    const phone = new Phone();
    phone.#start({ insets: insetsOf[options.platform], ...defaults, ...options });
    return phone;
  }

  #start(options) {
    const { platform, bundle, project, backend, size, edit } = options;
    const note = (level, args) => this.#note(level, args);
    const report = (error) => note('thrown', [error]);
    const app = createRuntime('app', (error) => {
      try {
        app.global.ErrorUtils.reportFatalError(error);
      } catch (second) {
        report(second);
      }
    });
    registerFonts(project);

    // The bundle knows the back end by a name that stands for wherever it runs now.
    const locate = (url) =>
      String(url).replace(/^(http|ws)s?:\/\/backend\.phone:4000/, (_, scheme) =>
        backend.replace(/^http/, scheme),
      );
    const request = Object.assign((url, init) => fetch(locate(url), init), { locate });

    let call;
    const emit = (name, ...args) =>
      app.guard(() => call('RCTDeviceEventEmitter').emit(name, ...args.map(app.copy)));
    const native = { ...options, app, request, emit, note, report };
    const screen = createScreen(native);
    const worklets = createWorklets(app, report);
    const reanimated = createReanimated(app, worklets, screen);
    const gestures = createGestures(screen);
    const modules = createModules({
      ...native,
      more: {
        NativeDOMCxx: screen.dom,
        WorkletsModule: worklets.turboModule,
        ReanimatedModule: reanimated.turboModule,
        RNGestureHandlerModule: gestures.turboModule,
      },
    });
    call = installGlobals({ app, screen, modules, note });
    const expo = installExpo({
      ...native,
      locateAsset: (url) => locateAsset(bundle, url),
      missing: (name) => modules.missing.add(`expo ${name}`),
    });
    const keyboard = createKeyboard({ screen, platform, emit, size });
    const screens = createScreens(screen);
    const touch = createTouch({ screen, gestures, platform, keyboard });
    Object.assign(this, {
      app,
      platform,
      size,
      bundle,
      request,
      emit,
      screen,
      keyboard,
      screens,
      touch,
      expo,
    });
    /** Native modules and functions that the app asked for and that nobody plays. */
    this.missing = modules.missing;

    const onRejection = (reason) => note('rejected', [reason]);
    process.on('unhandledRejection', onRejection);
    this.stop = () => {
      app.stop();
      worklets.ui.stop();
      modules.stop();
      process.off('unhandledRejection', onRejection);
    };

    const code = edit(readFileSync(join(bundle, 'app.js'), 'utf8'));
    new vm.Script(code, { filename: 'app.js' }).runInContext(app.context);
    const parameters = app.copy({ rootTag: 1, initialProps: {}, fabric: true });
    app.guard(() => app.global.RN$AppRegistry.runApplication('main', parameters));
  }

  #note(level, args) {
    const text = args
      .map((arg) => arg?.stack ?? (typeof arg === 'string' ? arg : JSON.stringify(arg)))
      .join(' ');
    if (process.env.PHONE_LOG) console.log(`[${level}]`, text.slice(0, 3000));
    // React Native hands each logged error on to the native side, which would make two of it.
    const isNews = !['log', 'info', 'debug', 'native'].includes(level);
    if (isNews) this.problems.push({ level, text });
  }

  boxOf = (view) => this.screen.boxOf(view);

  /** All views, the hindmost first. */
  views(view = this.screen.root) {
    return view ? [view, ...view.children.flatMap((child) => this.views(child))] : [];
  }

  /** What a view says, without those inside it. */
  textOf(view) {
    if (view.isInput) return view.text || view.props.placeholder || '';
    return view.lines?.lines.map((line) => line.text).join('') ?? '';
  }

  isSeen(view) {
    for (let one = view; one; one = one.parent) if (this.screen.isHidden(one)) return false;
    const { x, y, width, height } = this.boxOf(view);
    return x + width > 0 && x < this.size.width && y + height > 0 && y < this.size.height;
  }

  /** All that one can read. */
  texts() {
    return this.views()
      .filter((view) => this.textOf(view).trim() && this.isSeen(view))
      .map((view) => this.textOf(view));
  }

  /** The frontmost view that one can see, by its text or label. */
  find(wanted) {
    const matches = (value) => (wanted instanceof RegExp ? wanted.test(value ?? '') : value === wanted);
    return this.views().findLast(
      (view) => (matches(this.textOf(view)) || matches(view.props.accessibilityLabel)) && this.isSeen(view),
    );
  }

  /** Waits until a view is there. */
  async see(wanted, patience = 5000) {
    for (const until = Date.now() + patience; Date.now() < until; await wait(50)) {
      const view = this.find(wanted);
      if (view) return view;
    }
    throw new Error(`${wanted} is not to be seen`);
  }

  /** Taps on the middle of what has this text or label. */
  async tap(wanted) {
    const { x, y, width, height } = this.boxOf(await this.see(wanted));
    return this.touch.tap(x + width / 2, y + height / 2);
  }

  async type(text) {
    const field = this.keyboard.focused;
    await this.keyboard.type(text);
    if (field && !field.isGone && !this.#isInSight(field))
      this.#note('hidden', [`the field where "${text}" was typed`]);
  }

  /** Whether its middle lies above the keyboard and within what scrolls around it. */
  #isInSight(view) {
    const { y, height } = this.boxOf(view);
    const middle = y + height / 2;
    let isInside = middle > 0 && middle < this.size.height - this.keyboard.height;
    for (let one = view.parent; one; one = one.parent) {
      const box = this.boxOf(one);
      if (one.isScroll && (middle < box.y || middle > box.y + box.height)) isInside = false;
    }
    return isInside;
  }

  /** Android's button, which puts the keyboard away first; the swipe on iPhones. */
  back() {
    if (this.platform === 'ios') this.screens.swipeBack(this.touch.hit(3, this.size.height * 0.45));
    else if (this.keyboard.height) this.keyboard.hide();
    else this.emit('hardwareBackPress');
  }

  /** Texts that one sees only in part: higher than their own view, or beyond a parent that clips and can't be scrolled. */
  cutTexts() {
    return this.views().flatMap((view) => {
      const text = this.textOf(view).slice(0, 60);
      if (!view.isText || !/[\p{L}\p{N}]/u.test(text) || !this.isSeen(view)) return [];
      const box = this.boxOf(view);
      const { height, width, lines } = view.lines;
      if (height - box.height > lines[0].height * 0.4)
        return [`"${text}" is ${height} high, in ${box.height}`];
      let clip = view.parent;
      while (clip && !clip.isScroll && clip.props.overflow !== 'hidden') clip = clip.parent;
      if (!clip || clip.isScroll) return [];
      const room = this.boxOf(clip);
      const beyond = Math.max(
        room.x - box.x,
        room.y - box.y,
        box.x + width - room.x - room.width,
        box.y + box.height - room.y - room.height,
      );
      return beyond > 3 ? [`"${text}" juts out by ${Math.round(beyond)}`] : [];
    });
  }

  /** The tree of views, for a look at what is where. */
  describe(view = this.screen.root, depth = 0) {
    if (!view) return 'nothing is drawn';
    const { x, y, width, height } = view.frame;
    const own = `${'  '.repeat(depth)}${view.name} ${[x, y, width, height].map(Math.round).join()} ${this.textOf(view)}`;
    return [own, ...view.children.map((child) => this.describe(child, depth + 1))].join('\n');
  }

  async picture(path) {
    const load = async (uri) => {
      if (/^https?:/.test(uri) && !uri.includes('parts.example'))
        return Buffer.from(await (await this.request(uri)).arrayBuffer());
      const local = uri.replace('file://', '');
      return readFileSync(existsSync(local) ? local : locateAsset(this.bundle, uri));
    };
    await draw({ screen: this.screen, path, load, keyboard: this.keyboard });
  }
}

/** The fonts that `app.json` puts into the native projects. */
function registerFonts(project) {
  const { plugins } = JSON.parse(readFileSync(join(project, 'app.json'), 'utf8')).expo;
  const [, fonts] = plugins.find((plugin) => plugin[0] === 'expo-font');
  for (const { fontFamily, fontDefinitions } of fonts.android.fonts)
    for (const { path, weight, style } of fontDefinitions)
      registerFont(join(project, path), { family: fontFamily, weight, style });
}

/** Android knows its pictures by a name without an ending, iOS by a path. */
function locateAsset(bundle, url) {
  const name = String(url).replace(/^.*\//, '');
  const [found] = globSync(`assets/**/${name}*`, { cwd: bundle });
  return join(bundle, found ?? `missing/${name}`);
}
