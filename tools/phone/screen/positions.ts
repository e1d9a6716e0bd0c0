// Finds the position of views in the window, and whether they are hidden.
import type { Box, View } from '../types.ts';

/** The distance by which transforms have moved a view. */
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

/** The view's box in the window. Without transforms, it ignores scrolling, too, like React Native's own measurement. */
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

/** Whether the view is a page below another one, or the page of an inactive tab. */
export const isCovered = (view: View) =>
  view.name === 'RNSScreen' &&
  (view.props.activityState === 0 ||
    (view.parent?.name === 'RNSScreenStack' &&
      view.parent.children.findLast(({ name }) => name === 'RNSScreen') !== view));

export const isHidden = (view: View) =>
  view.props.display === 'none' || (view.animated.opacity ?? view.props.opacity) === 0 || isCovered(view);

export const isWithin = (view: View, outer: View): boolean =>
  view === outer || (view.parent !== undefined && isWithin(view.parent, outer));
