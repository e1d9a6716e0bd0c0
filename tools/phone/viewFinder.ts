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

export type ViewFinder = ReturnType<typeof createViewFinder>;

/** Finds what a user can see, tap, or hear from a screen reader. */
export function createViewFinder({ screen, size, keyboard, touch }: Options) {
  /** All views, from back to front. */
  const allViews = (view = screen.root): View[] =>
    view ? [view, ...view.children.flatMap((child) => allViews(child))] : [];

  /** The text of a view, without the views inside it. */
  function textOf(view: View): string {
    if (view.isInput) return view.text || view.props.placeholder || '';
    return view.lines?.lines.map((line) => line.text).join('') ?? '';
  }

  function isVisible(view: View) {
    for (let ancestor: View | undefined = view; ancestor; ancestor = ancestor.parent)
      if (isHidden(ancestor)) return false;
    const { x, y, width, height } = boxOf(view);
    return x + width > 0 && x < size.width && y + height > 0 && y < size.height;
  }

  const centerOf = (view: View) => {
    const { x, y, width, height } = boxOf(view);
    return [x + width / 2, y + height / 2] as const;
  };

  /** Finds the frontmost visible view with this text or label. */
  function findView(textOrLabel: string | RegExp, isMatch = isVisible) {
    const matches = (value = '') =>
      textOrLabel instanceof RegExp ? textOrLabel.test(value) : value === textOrLabel;
    return allViews().findLast(
      (view) => (matches(textOf(view)) || matches(view.props.accessibilityLabel)) && isMatch(view),
    );
  }

  /** Waits for the view that `findView` finds. */
  async function waitFor(textOrLabel: string | RegExp, timeout = 30_000, isMatch = isVisible) {
    for (const deadline = Date.now() + timeout; Date.now() < deadline; await wait(50)) {
      const view = findView(textOrLabel, isMatch);
      if (view) return view;
    }
    const problem = findView(textOrLabel) ? 'can’t be tapped' : 'isn’t visible';
    throw new Error(`${textOrLabel} ${problem}. Visible texts: ${visibleTexts().join(' | ')}`);
  }

  const visibleTexts = () =>
    allViews()
      .filter((view) => textOf(view).trim() && isVisible(view))
      .map(textOf);

  /** The texts that a screen reader reads. */
  const screenReaderTexts = () => {
    const isHiddenFromScreenReader = ({ props }: View) =>
      props.accessibilityElementsHidden || props.importantForAccessibility === 'no-hide-descendants';
    const isReadAloud = (view?: View): boolean =>
      !view || (!isHiddenFromScreenReader(view) && isReadAloud(view.parent));
    return allViews()
      .filter((view) => isVisible(view) && isReadAloud(view))
      .map((view) => view.props.accessibilityLabel ?? textOf(view))
      .filter((text) => text.trim());
  };

  /** Whether the middle of a view is above the keyboard, and inside the visible part of its scroll views. */
  function isInVisibleArea(view: View) {
    const [, middle] = centerOf(view);
    if (middle < 0 || middle > size.height - keyboard.height) return false;
    for (let ancestor = view.parent; ancestor; ancestor = ancestor.parent) {
      const box = boxOf(ancestor);
      if (ancestor.isScrollView && (middle < box.y || middle > box.y + box.height)) return false;
    }
    return true;
  }

  /**
   * Whether a tap on the middle of a view reaches the view or something that belongs to it, such as a clickable area
   * that covers a whole card and scrolls with it. Returns false if a bar above the list covers the view, or the layer
   * that blocks taps while a sheet slides in.
   */
  function isTappable(view: View) {
    const touched = touch.viewAt(...centerOf(view));
    const isInView = (other?: View): boolean =>
      other !== undefined && (other === view || isInView(other.parent));
    const findList = (other?: View): View | undefined =>
      other?.isScrollView ? other : other && findList(other.parent);
    if (!touched || !isInVisibleArea(view)) return false;
    return isInView(touched) || (touched.props.onClick && findList(touched) === findList(view));
  }

  /** Whether the view or the button around it is disabled, for example during a request. */
  const isDisabled = (view?: View): boolean =>
    view !== undefined && (view.props.accessibilityState?.disabled ?? isDisabled(view.parent));

  const findOpenSheet = () => allViews().findLast((view) => view.props.role === 'dialog' && isVisible(view));

  return {
    allViews,
    textOf,
    isVisible,
    centerOf,
    findView,
    waitFor,
    visibleTexts,
    screenReaderTexts,
    isInVisibleArea,
    isTappable,
    isDisabled,
    findOpenSheet,
  };
}
