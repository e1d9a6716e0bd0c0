// Performs random actions in the app and reports errors.
import { setTimeout as wait } from 'node:timers/promises';
import { getPods } from '../../../backend/src/features/pods/pods.ts';
import { enter } from '../enter.ts';
import type { Phone } from '../phone.ts';
import type { Platform, Size } from '../types.ts';
import { buttonsOf, chanceOf, createHand } from './hand.ts';
import { findLayoutErrors } from './findLayoutErrors.ts';
import { type Start, starts } from './starts.ts';

export interface Walk {
  platform: Platform;
  /** One of `starts`. */
  from: string;
  seed: number;
  steps: number;
  size?: Size;
  language?: string;
  /** Doesn't wait until pages stop changing. The same seed may then lead to other actions on a slower machine. */
  isHasty?: boolean;
}
export interface Fault extends Walk {
  what: string;
  /** The front page, and the last actions. */
  page: string;
  trail: string[];
  picture: string;
}

/** Expected messages about services that aren't simulated, and about features that don't exist yet. */
const isExpected = /not implemented|is not available on|_CLIENT_ID is missing|WebBrowser is already open/;

/** A long press opens these pages. They can break the app on purpose, so the walk leaves them. */
const forDevelopers = new Set(['DeveloperMenu', 'FeatureFlags', 'FeaturesIndex', 'LogConsole']);

/** Changes the bundle, so that the walk can open any page in the same way as the app. */
const exposeOpenPage = (code: string) => {
  const functionStart = 'function openPage(';
  if (!code.includes(functionStart)) throw new Error('The bundle has no function "openPage"');
  return code.replace(
    functionStart,
    `globalThis.pages = { open: openPage, front: () => navigationRef.getCurrentRoute()?.name };\n${functionStart}`,
  );
};

function startAt(name: string): Start {
  const start = starts[name];
  if (!start) throw new Error(`Unknown start page: ${name}. Available: ${Object.keys(starts).join(', ')}`);
  return start;
}

async function begin({ platform, from, language = 'en-US', size }: Walk, start: Start) {
  const isSmall = size && size.height < 700;
  const entered = await enter(platform, {
    language,
    edit: exposeOpenPage,
    ...(size && { size }),
    // Small phones have neither a notch nor a gesture bar.
    ...(isSmall && { insets: { top: platform === 'ios' ? 20 : 24, right: 0, bottom: 0, left: 0 } }),
    ...(start.isNewcomer
      ? { storage: { secrets: new Map(), items: from === 'Welcome' ? {} : { welcomeScreenShown: 'true' } } }
      : { as: 'ann' }),
    prepare({ controls, data }) {
      // The address under which the simulated phone reaches the back end.
      for (const pod of getPods(data)) pod.url = 'http://backend.phone:4000/pods/start';
      controls.person('ann').languages = [language];
    },
  });
  const { phone, backend } = entered;
  const { app } = phone;
  await phone.see(start.isNewcomer ? /./ : 'Home');
  await phone.settle();
  if (start.page) {
    app.guard(() => app.global.pages.open(start.page, app.copy(start.params?.(backend))));
    await wait(600);
    await phone.settle();
  }
  for (const text of start.taps ?? []) {
    await phone.tap(text);
    await phone.settle();
  }
  return entered;
}

export async function walk(way: Walk, tell: (fault: Fault) => void) {
  const start = startAt(way.from);
  const { phone, picture, leave } = await begin(way, start);
  const hand = createHand(phone, chanceOf(`${way.from} ${way.seed}`));
  const front = (): string => phone.app.global.pages.front() ?? '';
  const trail: string[] = [];
  const reported = new Set<string>();
  /** Until this step, an error message on the screen is ignored, because only the simulated phone causes it. */
  let excusedUntil = -1;

  async function report(what: string) {
    // The same error can occur with different numbers and ids.
    const key = what
      .split('\n')[0]!
      .replaceAll(/[\da-f-]{8,}|\d+/g, '#')
      .slice(0, 130);
    if (reported.has(key)) return;
    reported.add(key);
    const picturePath = await picture(`wander ${way.from} ${way.seed} ${trail.length}`);
    tell({ ...way, what: what.slice(0, 900), page: front(), trail: trail.slice(-6), picture: picturePath });
  }

  async function check() {
    for (const { level, text } of phone.problems.splice(0)) {
      if (isExpected.test(text)) excusedUntil = trail.length + 3;
      else await report(`${level}: ${text}`);
    }
    // Views may still be moving, such as a bar that follows the keyboard. So check again a moment later.
    if (findLayoutErrors(phone).length > 0) {
      await wait(700);
      for (const what of findLayoutErrors(phone)) await report(what);
    }
    const said = phone.texts().find((text) => text.startsWith('Something went wrong'));
    if (said && trail.length > excusedUntil) await report(`shows the message "${said}"`);
    const isEmpty = () => front() !== 'PodWebView' && phone.texts().length < 2 && buttonsOf(phone).length < 3;
    if (isEmpty() && !start.isNewcomer) {
      await wait(2500);
      if (isEmpty()) await report('the page is almost empty');
    }
  }

  try {
    if (way.steps === 0) await picture(`look ${way.from}`);
    await check();
    for (let i = 0; i < way.steps; i++) {
      if (forDevelopers.has(front())) phone.back();
      else trail.push(await hand());
      await (way.isHasty ? wait(250) : phone.settle());
      await check();
    }
    if (way.steps > 0 && !start.isNewcomer && !(await goHome(phone)))
      await report('can’t get back to the home feed');
    await check();
  } catch (error) {
    await report(`the walk failed: ${(error as Error).stack}`);
  }
  await leave();
}

/**
 * Closes all sheets and pages above the home feed: sheets with a tap next to them or with one of their buttons, pages
 * by going back. Returns false if that isn't possible.
 */
async function goHome(phone: Phone) {
  const { platform, size, insets, keyboard, touch } = phone;
  for (let tries = 0; tries < 30; tries++) {
    const sheet = phone.openSheet();
    if (!sheet && phone.find('Home') && phone.find('Chat')) return true;
    if (keyboard.height) keyboard.blur();
    const before = phone.texts().join();
    const offered = /^(yes, discard|discard changes|leave full screen)$/;
    if (sheet && phone.find(offered)) await phone.tap(offered);
    else if (sheet && platform === 'ios')
      await touch.tap(size.width / 2, Math.max(insets.top + 4, phone.boxOf(sheet).y - 20));
    else phone.back();
    await phone.settle();
    const way = /^(back|close|cancel|leave|okay|done|no)$/i;
    if (phone.texts().join() === before && phone.find(way)) {
      await phone.tap(way);
      await phone.settle();
    }
  }
  return false;
}
