// Finds texts and buttons that are in a position where they can't be read or tapped.
import type { Phone } from '../phone.ts';
import { limits } from '../screen/scrolling.ts';
import type { View } from '../types.ts';
import { labelOf } from './hand.ts';

/** Whether a view may be outside of the screen, because it or its list moves horizontally. */
const isSideways = (view?: View): boolean =>
  view !== undefined &&
  ((view.isScroll && limits(view).x > 0) ||
    Boolean(view.animated.transform ?? view.props.transform) ||
    isSideways(view.parent));
const isInScroll = (view?: View): boolean => view !== undefined && (view.isScroll || isInScroll(view.parent));

export function findLayoutErrors(phone: Phone): string[] {
  const { size, insets, keyboard, boxOf } = phone;
  const seen = phone.views().filter(phone.isSeen);

  const outside = seen.flatMap((view) => {
    const text = phone.textOf(view).trim();
    if (!view.lines || !text || isSideways(view)) return [];
    const { x, width } = boxOf(view);
    const beyond = Math.max(-x, x + Math.min(view.lines.width, width) - size.width);
    return beyond > 2
      ? [`"${text.slice(0, 50)}" extends ${Math.round(beyond)} points beyond the screen`]
      : [];
  });

  const underBars = seen.flatMap((view) => {
    const { y, height } = boxOf(view);
    const isButton = view.props.onClick && height > 0 && height < 200 && !isInScroll(view);
    const middle = y + height / 2;
    if (isButton && middle < insets.top) return [`"${labelOf(phone, view)}" is under the status bar`];
    return isButton && !keyboard.height && insets.bottom > 0 && middle > size.height - insets.bottom
      ? [`"${labelOf(phone, view)}" is under the navigation bar`]
      : [];
  });

  // While a sheet is open, the keyboard may cover buttons outside of it.
  const sheet = phone.openSheet();
  const isAsked = (covered: string) =>
    !sheet || phone.views(sheet).some((view) => covered.includes(`"${labelOf(phone, view)}"`));
  return [
    ...phone.cutTexts(),
    ...phone.strangeFonts(),
    ...phone.coveredButtons().filter(isAsked),
    ...outside,
    ...underBars,
  ];
}
