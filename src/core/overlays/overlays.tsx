import type { ReactNode } from 'react';
import { mediumHaptic } from '../device/haptics';
import { makeDisplayableFailure } from '../displayableFailure';
import { passed } from '../passed';
import { ObservableStore } from '../state/ObservableStore';
import { FailureSheet } from './FailureSheet';

interface SheetOptions {
  /** Whether a tap beside it, Escape or Android's back button close it. True unless told otherwise. */
  dismissible?: boolean;
  /** A dialog stands in the middle, a sheet comes up from below. */
  kind?: 'sheet' | 'dialog';
}

export interface Sheet {
  readonly key: number;
  readonly isClosing: boolean;
  readonly options: SheetOptions;
  readonly content: ReactNode;
  readonly close: () => void;
  /** The host has taken it off the screen. */
  readonly removed: () => void;
}

export interface Layer {
  readonly key: number;
  readonly content: ReactNode;
  /** Above the bar at the foot of the page, where a thumb reaches it. */
  readonly isAtFoot?: boolean;
  readonly isClosing?: boolean;
}

let lastKey = 0;

/** What lies above the pages. `OverlayHost` draws it. */
export const overlays = {
  sheets: new ObservableStore<readonly Sheet[]>([]),
  toasts: new ObservableStore<readonly Layer[]>([]),
  effects: new ObservableStore<readonly Layer[]>([]),
};

/**
 * Asks something above everything else: answers what the content closes with, or undefined when it was dismissed. The
 * answer comes when the sheet is off the screen, for iOS may drop what is opened while another is still leaving.
 *
 * A list in a sheet needs a height, and `flexShrink: 1` for when the keyboard is up.
 */
export function openSheet<Answer>(
  content: (close: (answer?: Answer) => void) => ReactNode,
  options: SheetOptions = {},
): Promise<Answer | undefined> {
  const { sheets } = overlays;
  return new Promise((settle) => {
    const key = ++lastKey;
    let answer: Answer | undefined;
    const close = (value?: Answer) => {
      if (!sheets.value.some((sheet) => sheet.key === key && !sheet.isClosing)) return;
      answer = value;
      sheets.publish(
        sheets.value.map((sheet) => (sheet.key === key ? { ...sheet, isClosing: true } : sheet)),
      );
    };
    const removed = () => {
      sheets.publish(sheets.value.filter((sheet) => sheet.key !== key));
      settle(answer);
    };
    const sheet = { key, isClosing: false, options, content: content(close), close: () => close(), removed };
    sheets.publish([...sheets.value, sheet]);
  });
}

/** Closes every sheet unanswered, for the pages below are about to go or to be covered. Ends when they are off the screen. */
export async function closeSheets() {
  const { sheets } = overlays;
  const closing = sheets.value.map(({ key }) => key);
  for (const sheet of sheets.value) sheet.close();
  const areGone = () => !sheets.value.some(({ key }) => closing.includes(key));
  if (!areGone()) await sheets.next(areGone);
}

/** Shows a short notice for 2 seconds, or until `done` has settled. The hand feels it too. */
export function showOverlayToast(content: ReactNode, done?: Promise<unknown>) {
  mediumHaptic();
  return showWhile(overlays.toasts, { content }, done ?? passed(2000));
}

/** Offers something to tap, within 5 seconds or until `isOver`. It makes way for the next sheet, which it would cover. */
export function showOffer(content: ReactNode, isOver: Promise<unknown>) {
  const last = lastKey;
  const isInTheWay = overlays.sheets.next((sheets) => sheets.some(({ key }) => key > last));
  const done = Promise.race([passed(5000), isOver, isInTheWay]);
  return showWhile(overlays.toasts, { content, isAtFoot: true }, done);
}

/** Plays an effect over everything for 4 seconds, or until `isOver`; touches go through it. */
export const playOverlayEffect = (content: ReactNode, isOver?: Promise<unknown>) =>
  showWhile(overlays.effects, { content }, Promise.race([passed(4000), ...(isOver ? [isOver] : [])]));

/** Draws what nobody sees, to take a picture of it. */
export const drawAside = (content: ReactNode, done: Promise<unknown>) =>
  showWhile(overlays.effects, { content }, done);

/** How long a notice takes to fade, and an effect with it. */
export const fading = 150;

async function showWhile(
  layers: ObservableStore<readonly Layer[]>,
  shown: Omit<Layer, 'key'>,
  done: Promise<unknown>,
) {
  const layer = { ...shown, key: ++lastKey };
  layers.publish([...layers.value, layer]);
  try {
    await done;
  } finally {
    layers.publish(layers.value.map((other) => (other === layer ? { ...layer, isClosing: true } : other)));
    await passed(fading);
    layers.publish(layers.value.filter(({ key }) => key !== layer.key));
  }
}

let shownFailure: Promise<void> | undefined;

/**
 * Shows a failure, one at a time: of a burst only the first is read. Ends when that sheet has closed, also for a failure
 * that wasn't shown, since its page may count on it.
 */
export function showFailureSheet(failure = makeDisplayableFailure()): Promise<void> {
  shownFailure ??= openSheet<void>((close) => (
    <FailureSheet failure={failure} onClose={() => close()} />
  )).finally(() => (shownFailure = undefined));
  return shownFailure;
}
