// Finds the position of views in the window, and whether they are hidden.
import type { Box, View } from '../types.ts';

/** The distance by which transforms have moved a view. */
export function translationOf(view: View) {
  const transform = view.animatedProps.transform ?? view.props.transform;
  const translation = { x: 0, y: 0 };
  for (const step of Array.isArray(transform) ? transform : []) {
    if (typeof step.translateX === 'number') translation.x += step.translateX;
    if (typeof step.translateY === 'number') translation.y += step.translateY;
    if (typeof step.translateX === 'string')
      translation.x += (parseFloat(step.translateX) / 100) * view.frame.width;
    if (typeof step.translateY === 'string')
      translation.y += (parseFloat(step.translateY) / 100) * view.frame.height;
  }
  return translation;
}

/** The view's box in the window. Without transforms, it ignores scrolling, too, like React Native's own measurement. */
export function boxOf(view: View, withTransform = true): Box {
  let { x, y, width, height } = view.frame;
  for (let ancestor: View | undefined = view; ancestor; ancestor = ancestor.parent) {
    if (withTransform) {
      const translation = translationOf(ancestor);
      x += translation.x;
      y += translation.y;
    }
    if (ancestor.parent) {
      x += ancestor.parent.frame.x - (withTransform ? ancestor.parent.scroll.x : 0);
      y += ancestor.parent.frame.y - (withTransform ? ancestor.parent.scroll.y : 0);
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
  view.props.display === 'none' ||
  (view.animatedProps.opacity ?? view.props.opacity) === 0 ||
  isCovered(view);

export const isWithin = (view: View, outer: View): boolean =>
  view === outer || (view.parent !== undefined && isWithin(view.parent, outer));
