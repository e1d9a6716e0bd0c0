// Performs random actions in the app and reports errors.
import { setTimeout as wait } from 'node:timers/promises';
import { getPods } from '../../../backend/src/features/pods/pods.ts';
import { startPhoneSession } from '../startPhoneSession.ts';
import type { Phone } from '../phone.ts';
import type { Platform, Size } from '../types.ts';
import { createRandom, createRandomActions, findTappableViews } from './randomActions.ts';
import { findLayoutErrors } from './findLayoutErrors.ts';
import { type StartPage, startPages } from './startPages.ts';

export interface WalkOptions {
  platform: Platform;
  /** A key of `startPages`. */
  from: string;
  seed: number;
  steps: number;
  size?: Size;
  language?: string;
  /** Doesn't wait until pages stop changing. The same seed may then lead to other actions on a slower machine. */
  isHasty?: boolean;
}
export interface WalkError extends WalkOptions {
  message: string;
  /** The front page, and the last actions. */
  page: string;
  actions: string[];
  screenshot: string;
}

/** Expected messages about services that aren't simulated, and about features that don't exist yet. */
const expectedMessages =
  /not implemented|is not available on|_CLIENT_ID is missing|WebBrowser is already open/;

/** Long presses open these pages. The walk leaves them, because they can break the app on purpose. */
const developerPages = new Set(['DeveloperMenu', 'FeatureFlags', 'FeaturesIndex', 'LogConsole']);

/** Changes the bundle: exposes `openPage`, so that the walk can open any page in the same way as the app. */
const exposeOpenPage = (code: string) => {
  const functionStart = 'function openPage(';
  if (!code.includes(functionStart)) throw new Error('The bundle has no function "openPage"');
  return code.replace(
    functionStart,
    `globalThis.pages = { open: openPage, front: () => navigationRef.getCurrentRoute()?.name };\n${functionStart}`,
  );
};

function findStartPage(name: string): StartPage {
  const startPage = startPages[name];
  if (!startPage)
    throw new Error(`Unknown start page: ${name}. Available: ${Object.keys(startPages).join(', ')}`);
  return startPage;
}

async function openStartPage(
  { platform, from, language = 'en-US', size }: WalkOptions,
  startPage: StartPage,
) {
  const isSmall = size && size.height < 700;
  const session = await startPhoneSession(platform, {
    language,
    editBundle: exposeOpenPage,
    ...(size && { size }),
    // Small phones have neither a notch nor a gesture bar.
    ...(isSmall && { insets: { top: platform === 'ios' ? 20 : 24, right: 0, bottom: 0, left: 0 } }),
    ...(startPage.isSignedOut
      ? { storage: { secrets: new Map(), items: from === 'Welcome' ? {} : { welcomeScreenShown: 'true' } } }
      : { as: 'ann' }),
    prepare({ controls, data }) {
      // The address under which the simulated phone reaches the back end.
      for (const pod of getPods(data)) pod.url = 'http://backend.phone:4000/pods/start';
      controls.person('ann').languages = [language];
    },
  });
  const { phone, backend } = session;
  const { app } = phone;
  await phone.waitFor(startPage.isSignedOut ? /./ : 'Home');
  await phone.settle();
  if (startPage.page) {
    app.callSafely(() => app.global.pages.open(startPage.page, app.copy(startPage.params?.(backend))));
    await wait(600);
    await phone.settle();
  }
  for (const text of startPage.taps ?? []) {
    await phone.tap(text);
    await phone.settle();
  }
  return session;
}

export async function walkRandomly(options: WalkOptions, reportError: (error: WalkError) => void) {
  const startPage = findStartPage(options.from);
  const { phone, takeScreenshot, stop } = await openStartPage(options, startPage);
  const performAction = createRandomActions(phone, createRandom(`${options.from} ${options.seed}`));
  const getFrontPage = (): string => phone.app.global.pages.front() ?? '';
  const performedActions: string[] = [];
  const reportedErrors = new Set<string>();
  /** Until this step, an error message on the screen is ignored, because only the simulated phone causes it. */
  let ignoreErrorsUntilStep = -1;

  async function report(message: string) {
    // The same error can occur with different numbers and ids.
    const key = message
      .split('\n')[0]!
      .replaceAll(/[\da-f-]{8,}|\d+/g, '#')
      .slice(0, 130);
    if (reportedErrors.has(key)) return;
    reportedErrors.add(key);
    const screenshot = await takeScreenshot(
      `walk ${options.from} ${options.seed} ${performedActions.length}`,
    );
    reportError({
      ...options,
      message: message.slice(0, 900),
      page: getFrontPage(),
      actions: performedActions.slice(-6),
      screenshot,
    });
  }

  async function check() {
    for (const { level, text } of phone.problems.splice(0)) {
      if (expectedMessages.test(text)) ignoreErrorsUntilStep = performedActions.length + 3;
      else await report(`${level}: ${text}`);
    }
    // Views may still be moving, such as a bar that follows the keyboard. So check again a moment later.
    if (findLayoutErrors(phone).length > 0) {
      await wait(700);
      for (const message of findLayoutErrors(phone)) await report(message);
    }
    const errorMessage = phone.visibleTexts().find((text) => text.startsWith('Something went wrong'));
    if (errorMessage && performedActions.length > ignoreErrorsUntilStep)
      await report(`shows the message "${errorMessage}"`);
    const isEmpty = () =>
      getFrontPage() !== 'PodWebView' &&
      phone.visibleTexts().length < 2 &&
      findTappableViews(phone).length < 3;
    if (isEmpty() && !startPage.isSignedOut) {
      await wait(2500);
      if (isEmpty()) await report('the page is almost empty');
    }
  }

  try {
    if (options.steps === 0) await takeScreenshot(`start ${options.from}`);
    await check();
    for (let i = 0; i < options.steps; i++) {
      if (developerPages.has(getFrontPage())) phone.back();
      else performedActions.push(await performAction());
      await (options.isHasty ? wait(250) : phone.settle());
      await check();
    }
    if (options.steps > 0 && !startPage.isSignedOut && !(await goHome(phone)))
      await report('can’t get back to the home feed');
    await check();
  } catch (error) {
    await report(`the walk failed: ${(error as Error).stack}`);
  }
  await stop();
}

/**
 * Closes all sheets and pages above the home feed: sheets with a tap next to them or with one of their buttons, pages
 * by going back. Returns false if that isn't possible.
 */
async function goHome(phone: Phone) {
  const { platform, size, insets, keyboard, touch } = phone;
  for (let tries = 0; tries < 30; tries++) {
    const sheet = phone.findOpenSheet();
    if (!sheet && phone.findView('Home') && phone.findView('Chat')) return true;
    if (keyboard.height) keyboard.blur();
    const previousTexts = phone.visibleTexts().join();
    const discardButton = /^(yes, discard|discard changes|leave full screen)$/;
    if (sheet && phone.findView(discardButton)) await phone.tap(discardButton);
    else if (sheet && platform === 'ios')
      await touch.tap(size.width / 2, Math.max(insets.top + 4, phone.boxOf(sheet).y - 20));
    else phone.back();
    await phone.settle();
    const closeButton = /^(back|close|cancel|leave|okay|done|no)$/i;
    if (phone.visibleTexts().join() === previousTexts && phone.findView(closeButton, phone.isTappable)) {
      await phone.tap(closeButton);
      await phone.settle();
    }
  }
  return false;
}
