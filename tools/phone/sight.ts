import { setTimeout as wait } from 'node:timers/promises';
import type { createKeyboard } from './keyboard.ts';
import { boxOf, isHidden } from './screen/positions.ts';
import type { Screen } from './screen/screen.ts';
import type { createTouch } from './touch.ts';
import type { View } from './types.ts';

interface Options {
  screen: Screen;
  size: { width: number; height: number };
  keyboard: ReturnType<typeof createKeyboard>;
  touch: ReturnType<typeof createTouch>;
}

export type Sight = ReturnType<typeof createSight>;

/** Finds what a user can see, tap, or hear from a screen reader. */
export function createSight({ screen, size, keyboard, touch }: Options) {
  /** All views, from back to front. */
  const views = (view = screen.root): View[] =>
    view ? [view, ...view.children.flatMap((one) => views(one))] : [];

  /** The text of a view, without the views inside it. */
  function textOf(view: View): string {
    if (view.isInput) return view.text || view.props.placeholder || '';
    return view.lines?.lines.map((line) => line.text).join('') ?? '';
  }

  function isSeen(view: View) {
    for (let one: View | undefined = view; one; one = one.parent) if (isHidden(one)) return false;
    const { x, y, width, height } = boxOf(view);
    return x + width > 0 && x < size.width && y + height > 0 && y < size.height;
  }

  const middleOf = (view: View) => {
    const { x, y, width, height } = boxOf(view);
    return [x + width / 2, y + height / 2] as const;
  };

  /** Finds the frontmost visible view with this text or label. */
  function find(wanted: string | RegExp, isWanted = isSeen) {
    const matches = (value = '') => (wanted instanceof RegExp ? wanted.test(value) : value === wanted);
    return views().findLast(
      (view) => (matches(textOf(view)) || matches(view.props.accessibilityLabel)) && isWanted(view),
    );
  }

  /** Like `find`, but waits for the view. */
  async function see(wanted: string | RegExp, patience = 30_000, isWanted = isSeen) {
    for (const until = Date.now() + patience; Date.now() < until; await wait(50)) {
      const view = find(wanted, isWanted);
      if (view) return view;
    }
    const fault = find(wanted) ? 'can’t be tapped' : 'isn’t visible';
    throw new Error(`${wanted} ${fault}. Visible texts: ${texts().join(' | ')}`);
  }

  const texts = () =>
    views()
      .filter((view) => textOf(view).trim() && isSeen(view))
      .map(textOf);

  /** The texts that a screen reader reads. */
  const heard = () => {
    const isKept = ({ props }: View) =>
      props.accessibilityElementsHidden || props.importantForAccessibility === 'no-hide-descendants';
    const isHeard = (view?: View): boolean => !view || (!isKept(view) && isHeard(view.parent));
    return views()
      .filter((view) => isSeen(view) && isHeard(view))
      .map((view) => view.props.accessibilityLabel ?? textOf(view))
      .filter((text) => text.trim());
  };

  /** Whether the middle of a view is above the keyboard, and inside the visible part of its scroll views. */
  function isInSight(view: View) {
    const [, middle] = middleOf(view);
    if (middle < 0 || middle > size.height - keyboard.height) return false;
    for (let one = view.parent; one; one = one.parent) {
      const box = boxOf(one);
      if (one.isScroll && (middle < box.y || middle > box.y + box.height)) return false;
    }
    return true;
  }

  /**
   * Whether a tap on the middle of a view reaches the view or something that belongs to it, such as a clickable area
   * that covers a whole card and scrolls with it. Returns false if a bar above the list covers the view, or the layer
   * that blocks taps while a sheet slides in.
   */
  function isTouchable(view: View) {
    const touched = touch.hit(...middleOf(view));
    const isIn = (one?: View): boolean => one !== undefined && (one === view || isIn(one.parent));
    const listOf = (one?: View): View | undefined => (one?.isScroll ? one : one && listOf(one.parent));
    if (!touched || !isInSight(view)) return false;
    return isIn(touched) || (touched.props.onClick && listOf(touched) === listOf(view));
  }

  /** Whether the view or the button around it is disabled, for example during a request. */
  const isDisabled = (view?: View): boolean =>
    view !== undefined && (view.props.accessibilityState?.disabled ?? isDisabled(view.parent));

  const openSheet = () => views().findLast((view) => view.props.role === 'dialog' && isSeen(view));

  return {
    views,
    textOf,
    isSeen,
    middleOf,
    find,
    see,
    texts,
    heard,
    isInSight,
    isTouchable,
    isDisabled,
    openSheet,
  };
}
