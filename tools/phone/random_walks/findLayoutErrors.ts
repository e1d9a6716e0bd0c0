// Finds texts and buttons that are in a position where they can't be read or tapped.
import type { Phone } from '../phone.ts';
import { scrollLimitsOf } from '../screen/scrolling.ts';
import type { View } from '../types.ts';
import { labelOf } from './randomActions.ts';

/** Whether a view may be outside of the screen, because it or its list moves horizontally. */
const mayMoveHorizontally = (view?: View): boolean =>
  view !== undefined &&
  ((view.isScrollView && scrollLimitsOf(view).x > 0) ||
    Boolean(view.animatedProps.transform ?? view.props.transform) ||
    mayMoveHorizontally(view.parent));
const isInScrollView = (view?: View): boolean =>
  view !== undefined && (view.isScrollView || isInScrollView(view.parent));

export function findLayoutErrors(phone: Phone): string[] {
  const { size, insets, keyboard, boxOf } = phone;
  const visibleViews = phone.allViews().filter(phone.isVisible);

  const textsOutsideScreen = visibleViews.flatMap((view) => {
    const text = phone.textOf(view).trim();
    if (!view.lines || !text || mayMoveHorizontally(view)) return [];
    const { x, width } = boxOf(view);
    const overflow = Math.max(-x, x + Math.min(view.lines.width, width) - size.width);
    return overflow > 2
      ? [`"${text.slice(0, 50)}" extends ${Math.round(overflow)} points beyond the screen`]
      : [];
  });

  const buttonsUnderBars = visibleViews.flatMap((view) => {
    const { y, height } = boxOf(view);
    const isButton = view.props.onClick && height > 0 && height < 200 && !isInScrollView(view);
    const middle = y + height / 2;
    if (isButton && middle < insets.top) return [`"${labelOf(phone, view)}" is under the status bar`];
    return isButton && !keyboard.height && insets.bottom > 0 && middle > size.height - insets.bottom
      ? [`"${labelOf(phone, view)}" is under the navigation bar`]
      : [];
  });

  // While a sheet is open, the keyboard may cover buttons outside of it.
  const sheet = phone.findOpenSheet();
  const isReachable = (message: string) =>
    !sheet || phone.allViews(sheet).some((view) => message.includes(`"${labelOf(phone, view)}"`));
  return [
    ...phone.findClippedTexts(),
    ...phone.findMissingFonts(),
    ...phone.findCoveredButtons().filter(isReachable),
    ...textsOutsideScreen,
    ...buttonsUnderBars,
  ];
}
