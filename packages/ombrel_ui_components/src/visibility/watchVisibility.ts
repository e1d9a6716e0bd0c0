import { Dimensions, type View } from 'react-native';
import type { ComponentRef } from 'react';
import { visibleFraction } from './visibleFraction';

const LOOK_EVERY = 200;

/** Tells how much of a view shows, now and with each change, until the answer is called. */
export function watchVisibility(
  view: ComponentRef<typeof View>,
  _threshold: number,
  onChange: (fraction: number) => void,
): () => void {
  let before: number | undefined;
  const look = () =>
    view.measureInWindow((x, y, width, height) => {
      const screen = Dimensions.get('window');
      const shownWidth = Math.min(x + width, screen.width) - Math.max(x, 0);
      const shownHeight = Math.min(y + height, screen.height) - Math.max(y, 0);
      const fraction = visibleFraction(Math.max(0, shownWidth) * Math.max(0, shownHeight), width * height);
      if (fraction !== before) onChange(fraction);
      before = fraction;
    });
  look();
  // Phones have no event for it: a view moves with any list around it.
  const looking = setInterval(look, LOOK_EVERY);
  return () => clearInterval(looking);
}
