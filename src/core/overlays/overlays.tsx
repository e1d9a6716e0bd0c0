import type { ReactNode } from 'react';
import { mediumHaptic } from '../device/haptics';
import { makeDisplayableFailure } from '../displayableFailure';
import { delay } from '../delay';
import { ObservableStore } from '../state/ObservableStore';
import { FailureSheet } from './FailureSheet';

interface SheetOptions {
  /** Whether a tap outside, Escape or Android's back button closes it. True by default. */
  dismissible?: boolean;
  /** A dialog is centered, a sheet slides up from the bottom. */
  kind?: 'sheet' | 'dialog';
}

export interface Sheet {
  readonly key: number;
  readonly isClosing: boolean;
  readonly options: SheetOptions;
  readonly content: ReactNode;
  readonly close: () => void;
  /** Called by the view when the closing animation has ended. */
  readonly onRemoved: () => void;
}

export interface Layer {
  readonly key: number;
  readonly content: ReactNode;
  /** Shown at the bottom, above the page's bar, within reach of the thumb. */
  readonly isAtBottom?: boolean;
  readonly isClosing?: boolean;
}

let lastKey = 0;

/** Everything shown above the pages. Rendered by `OverlayHost`. */
export const overlays = {
  sheets: new ObservableStore<readonly Sheet[]>([]),
  toasts: new ObservableStore<readonly Layer[]>([]),
  effects: new ObservableStore<readonly Layer[]>([]),
};

/**
 * Opens a sheet. Resolves with the value that the content passes to `close`, or with undefined if the sheet is
 * dismissed, but only when the sheet is off the screen: iOS may drop whatever is opened while a sheet is closing.
 *
 * A list in a sheet needs a height, and `flexShrink: 1` to fit above the keyboard.
 */
export function openSheet<Answer>(
  content: (close: (answer?: Answer) => void) => ReactNode,
  options: SheetOptions = {},
): Promise<Answer | undefined> {
  const { sheets } = overlays;
  return new Promise((resolve) => {
    const key = ++lastKey;
    let answer: Answer | undefined;
    const close = (value?: Answer) => {
      if (!sheets.value.some((sheet) => sheet.key === key && !sheet.isClosing)) return;
      answer = value;
      sheets.publish(
        sheets.value.map((sheet) => (sheet.key === key ? { ...sheet, isClosing: true } : sheet)),
      );
    };
    const onRemoved = () => {
      sheets.publish(sheets.value.filter((sheet) => sheet.key !== key));
      resolve(answer);
    };
    const sheet = {
      key,
      isClosing: false,
      options,
      content: content(close),
      close: () => close(),
      onRemoved,
    };
    sheets.publish([...sheets.value, sheet]);
  });
}

/** Dismisses all sheets, before the pages below close or change. Resolves when the sheets are off the screen. */
export async function closeSheets() {
  const { sheets } = overlays;
  const closingKeys = sheets.value.map(({ key }) => key);
  for (const sheet of sheets.value) sheet.close();
  const areGone = () => !sheets.value.some(({ key }) => closingKeys.includes(key));
  if (!areGone()) await sheets.waitForNext(areGone);
}

/** Shows a toast for 2 seconds or until `done` settles, with haptic feedback. */
export function showOverlayToast(content: ReactNode, done?: Promise<unknown>) {
  mediumHaptic();
  return showLayerUntil(overlays.toasts, { content }, done ?? delay(2000));
}

/** Shows a tappable notice for 5 seconds, or until `done` settles or a sheet opens, which it would cover. */
export function showTappableNotice(content: ReactNode, done: Promise<unknown>) {
  const lastKeyBefore = lastKey;
  const sheetOpening = overlays.sheets.waitForNext((sheets) => sheets.some(({ key }) => key > lastKeyBefore));
  const end = Promise.race([delay(5000), done, sheetOpening]);
  return showLayerUntil(overlays.toasts, { content, isAtBottom: true }, end);
}

/** Plays an effect above everything for 4 seconds or until `done` settles. Touches pass through it. */
export const playOverlayEffect = (content: ReactNode, done?: Promise<unknown>) =>
  showLayerUntil(overlays.effects, { content }, Promise.race([delay(4000), ...(done ? [done] : [])]));

/** Renders content to take a screenshot of it. The content must position itself off the screen. */
export const renderForScreenshot = (content: ReactNode, done: Promise<unknown>) =>
  showLayerUntil(overlays.effects, { content }, done);

/** How long toasts take to fade. Effects are removed with the same delay. */
export const fadeDuration = 150;

async function showLayerUntil(
  layers: ObservableStore<readonly Layer[]>,
  properties: Omit<Layer, 'key'>,
  done: Promise<unknown>,
) {
  const layer = { ...properties, key: ++lastKey };
  layers.publish([...layers.value, layer]);
  try {
    await done;
  } finally {
    layers.publish(layers.value.map((other) => (other === layer ? { ...layer, isClosing: true } : other)));
    await delay(fadeDuration);
    layers.publish(layers.value.filter(({ key }) => key !== layer.key));
  }
}

let shownFailure: Promise<void> | undefined;

/**
 * Shows an error in a sheet. Further errors are dropped while that sheet is open. Resolves when the sheet has closed,
 * also for a dropped error, because its caller may wait for that.
 */
export function showFailureSheet(failure = makeDisplayableFailure()): Promise<void> {
  shownFailure ??= openSheet<void>((close) => (
    <FailureSheet failure={failure} onClose={() => close()} />
  )).finally(() => (shownFailure = undefined));
  return shownFailure;
}
