// A walk through the app at random, that tells what breaks on the way.
import { setTimeout as wait } from 'node:timers/promises';
import { podsIn } from '../../../backend/src/features/pods/pods.ts';
import { enter } from '../enter.ts';
import type { Phone } from '../phone.ts';
import type { Platform, Size } from '../types.ts';
import { buttonsOf, chanceOf, createHand } from './hand.ts';
import { misplaced } from './misplaced.ts';
import { type Start, starts } from './starts.ts';

export interface Walk {
  platform: Platform;
  /** One of `starts`. */
  from: string;
  seed: number;
  steps: number;
  size?: Size;
  language?: string;
  /** Goes on while the pages still move. The same seed then takes the same way only on a machine that is as quick. */
  isHasty?: boolean;
}
export interface Fault extends Walk {
  what: string;
  /** The page in front, and what led there. */
  page: string;
  trail: string[];
  picture: string;
}

/** What only this phone lacks: other services and Apple's own; and the answer of features that are not built. */
const isExpected = /not implemented|is not available on|_CLIENT_ID is missing|WebBrowser is already open/;

/** A long press leads there, and there one may break the app on purpose. */
const forDevelopers = new Set(['DeveloperMenu', 'FeatureFlags', 'FeaturesIndex', 'LogConsole']);

/** Anybody may open any page then, as the app itself does. */
const openable = (code: string) => {
  const place = 'function openPage(';
  if (!code.includes(place)) throw new Error('No place found to open pages');
  return code.replace(
    place,
    `globalThis.pages = { open: openPage, front: () => navigationRef.getCurrentRoute()?.name };\n${place}`,
  );
};

function startAt(name: string): Start {
  const start = starts[name];
  if (!start) throw new Error(`No walk begins at ${name}, only at ${Object.keys(starts).join(', ')}`);
  return start;
}

async function begin({ platform, from, language = 'en-US', size }: Walk, start: Start) {
  const isSmall = size && size.height < 700;
  const entered = await enter(platform, {
    language,
    edit: openable,
    ...(size && { size }),
    // Such phones have neither a notch nor a bar for gestures.
    ...(isSmall && { insets: { top: platform === 'ios' ? 20 : 24, right: 0, bottom: 0, left: 0 } }),
    ...(start.isNewcomer
      ? { storage: { secrets: new Map(), items: from === 'Welcome' ? {} : { welcomeScreenShown: 'true' } } }
      : { as: 'ann' }),
    prepare({ controls, data }) {
      // The name under which this phone knows the back end.
      for (const pod of podsIn(data)) pod.url = 'http://backend.phone:4000/pods/start';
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
  const told = new Set<string>();
  /** Until which step a failure may be shown that is this phone's own. */
  let excusedUntil = -1;

  async function report(what: string) {
    // Numbers and ids differ where the fault is the same.
    const key = what
      .split('\n')[0]!
      .replaceAll(/[\da-f-]{8,}|\d+/g, '#')
      .slice(0, 130);
    if (told.has(key)) return;
    told.add(key);
    const place = await picture(`wander ${way.from} ${way.seed} ${trail.length}`);
    tell({ ...way, what: what.slice(0, 900), page: front(), trail: trail.slice(-6), picture: place });
  }

  async function check() {
    for (const { level, text } of phone.problems.splice(0)) {
      if (isExpected.test(text)) excusedUntil = trail.length + 3;
      else await report(`${level}: ${text}`);
    }
    // What is only on its way, such as a bar that follows the keyboard, is right a moment later.
    if (misplaced(phone).length > 0) {
      await wait(700);
      for (const what of misplaced(phone)) await report(what);
    }
    const said = phone.texts().find((text) => text.startsWith('Something went wrong'));
    if (said && trail.length > excusedUntil) await report(`says "${said}"`);
    const isEmpty = () => front() !== 'PodWebView' && phone.texts().length < 2 && buttonsOf(phone).length < 3;
    if (isEmpty() && !start.isNewcomer) {
      await wait(2500);
      if (isEmpty()) await report('shows next to nothing');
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
    if (way.steps > 0 && !start.isNewcomer && !(await goHome(phone))) await report('there is no way out');
    await check();
  } catch (error) {
    await report(`stopped: ${(error as Error).stack}`);
  }
  await leave();
}

/** Everything can be left: sheets by a tap beside them or by what they offer, pages by the way back. */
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
