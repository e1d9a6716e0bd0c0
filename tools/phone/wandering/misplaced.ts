// What stands where nobody can read or tap it, whatever page it is on.
import type { Phone } from '../phone.ts';
import { limits } from '../screen/scrolling.ts';
import type { View } from '../types.ts';
import { labelOf } from './hand.ts';

/** What slides sideways, or stands in a list that does, is meant to lie outside. */
const isSideways = (view?: View): boolean =>
  view !== undefined &&
  ((view.isScroll && limits(view).x > 0) ||
    Boolean(view.animated.transform ?? view.props.transform) ||
    isSideways(view.parent));
const isInScroll = (view?: View): boolean => view !== undefined && (view.isScroll || isInScroll(view.parent));

export function misplaced(phone: Phone): string[] {
  const { size, insets, keyboard, boxOf } = phone;
  const seen = phone.views().filter(phone.isSeen);

  const outside = seen.flatMap((view) => {
    const text = phone.textOf(view).trim();
    if (!view.lines || !text || isSideways(view)) return [];
    const { x, width } = boxOf(view);
    const beyond = Math.max(-x, x + Math.min(view.lines.width, width) - size.width);
    return beyond > 2 ? [`"${text.slice(0, 50)}" juts out of the screen by ${Math.round(beyond)}`] : [];
  });

  const underBars = seen.flatMap((view) => {
    const { y, height } = boxOf(view);
    const isButton = view.props.onClick && height > 0 && height < 200 && !isInScroll(view);
    const middle = y + height / 2;
    if (isButton && middle < insets.top) return [`"${labelOf(phone, view)}" lies under the clock`];
    return isButton && !keyboard.height && insets.bottom > 0 && middle > size.height - insets.bottom
      ? [`"${labelOf(phone, view)}" lies under the bar at the foot`]
      : [];
  });

  // Below a sheet the keyboard may cover what it likes.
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
