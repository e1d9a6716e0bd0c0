// Where views are in the window, and what hides them.
import type { Box, View } from '../types.ts';

/** How far transforms have moved it. */
export function shiftOf(view: View) {
  const list = view.animated.transform ?? view.props.transform;
  const result = { x: 0, y: 0 };
  for (const step of Array.isArray(list) ? list : []) {
    if (typeof step.translateX === 'number') result.x += step.translateX;
    if (typeof step.translateY === 'number') result.y += step.translateY;
    if (typeof step.translateX === 'string')
      result.x += (parseFloat(step.translateX) / 100) * view.frame.width;
    if (typeof step.translateY === 'string')
      result.y += (parseFloat(step.translateY) / 100) * view.frame.height;
  }
  return result;
}

/** Where it is in the window; without transforms also without what was scrolled, as React Native measures. */
export function boxOf(view: View, withTransform = true): Box {
  let { x, y, width, height } = view.frame;
  for (let one: View | undefined = view; one; one = one.parent) {
    if (withTransform) {
      const moved = shiftOf(one);
      x += moved.x;
      y += moved.y;
    }
    if (one.parent) {
      x += one.parent.frame.x - (withTransform ? one.parent.scroll.x : 0);
      y += one.parent.frame.y - (withTransform ? one.parent.scroll.y : 0);
    }
  }
  return { x, y, width, height };
}

/** A page below another one, or of a tab that isn't in front. */
export const isCovered = (view: View) =>
  view.name === 'RNSScreen' &&
  (view.props.activityState === 0 ||
    (view.parent?.name === 'RNSScreenStack' &&
      view.parent.children.findLast(({ name }) => name === 'RNSScreen') !== view));

export const isHidden = (view: View) =>
  view.props.display === 'none' || (view.animated.opacity ?? view.props.opacity) === 0 || isCovered(view);

export const isWithin = (view: View, outer: View): boolean =>
  view === outer || (view.parent !== undefined && isWithin(view.parent, outer));
