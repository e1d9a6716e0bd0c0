// Performs random actions: taps, long presses, typing, drags and going back.
import { createHash } from 'node:crypto';
import type { Phone } from '../phone.ts';
import type { View } from '../types.ts';

/** Returns a random number generator. The same seed gives the same numbers. */
export function createRandom(seed: string) {
  let state = Number.parseInt(createHash('sha1').update(seed).digest('hex').slice(0, 7), 16) + 1;
  return () => (state = (state * 48271) % 2147483647) / 2147483647;
}

const words = ['hello', 'a', 'ben ', '@', '12', 'long words in a row ', '😀', '\n'];
/** The x and y of the start and the end, as fractions of the screen's width and height. */
const drags = [
  [0.5, 0.7, 0.5, 0.25],
  [0.5, 0.3, 0.5, 0.6],
  [0.8, 0.5, 0.15, 0.5],
  [0.15, 0.5, 0.8, 0.5],
] as const;
/** Buttons that would end the session. */
const sessionEndingButton = /sign out|log out|delete account/i;

export const labelOf = (phone: Phone, view: View): string =>
  view.props.accessibilityLabel ??
  phone.allViews(view).map(phone.textOf).filter(Boolean).join(' ').slice(0, 40);

export const findTappableViews = (phone: Phone) =>
  phone.allViews().filter((view) => (view.props.onClick || view.isInput) && phone.isVisible(view));

/** Returns a function that performs a random action and returns its description. */
export function createRandomActions(phone: Phone, random: () => number) {
  const { touch, keyboard, size } = phone;
  const pick = <Item>(list: readonly Item[]) => list[Math.floor(random() * list.length)];

  async function type() {
    const text = pick(words)!;
    await keyboard.type(text);
    return `type ${JSON.stringify(text)}`;
  }

  async function drag() {
    const [fromX, fromY, toX, toY] = pick(drags)!;
    const isOnKeyboard = fromY * size.height >= size.height - keyboard.height;
    if (!isOnKeyboard)
      await touch.drag(fromX * size.width, fromY * size.height, toX * size.width, toY * size.height, {
        steps: 6,
      });
    return `drag from ${fromX}, ${fromY} to ${toX}, ${toY}`;
  }

  async function tap() {
    const target = pick(
      findTappableViews(phone).filter((view) => !sessionEndingButton.test(labelOf(phone, view))),
    );
    if (!target) return 'find nothing to tap';
    const { x, y, width, height } = phone.boxOf(target);
    const [centerX, centerY] = [x + width / 2, y + height / 2];
    const holdTime = random() < 0.1 ? 700 : 40;
    const times = random() < 0.1 ? 2 : 1;
    const description = `${holdTime > 100 ? 'hold' : times > 1 ? 'tap twice' : 'tap'} ${labelOf(phone, target)}`;
    if (centerX > 0 && centerX < size.width && centerY > 0 && centerY < size.height - keyboard.height)
      await touch.tap(centerX, centerY, { holdTime, times });
    return description;
  }

  return async () => {
    const number = random();
    if (keyboard.focusedField && number < 0.45) return type();
    if (number >= 0.25) return tap();
    if (number >= 0.09) return drag();
    phone.back();
    return 'go back';
  };
}
