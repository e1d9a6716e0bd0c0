// Performs random actions: taps, long presses, typing, drags and going back.
import { createHash } from 'node:crypto';
import type { Phone } from '../phone.ts';
import type { View } from '../types.ts';

/** Returns a random number generator. The same seed gives the same numbers. */
export function chanceOf(seed: string) {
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
const isOver = /sign out|log out|delete account/i;

export const labelOf = (phone: Phone, view: View): string =>
  view.props.accessibilityLabel ?? phone.views(view).map(phone.textOf).filter(Boolean).join(' ').slice(0, 40);

export const buttonsOf = (phone: Phone) =>
  phone.views().filter((view) => (view.props.onClick || view.isInput) && phone.isSeen(view));

/** Returns a function that performs a random action and returns its description. */
export function createHand(phone: Phone, chance: () => number) {
  const { touch, keyboard, size } = phone;
  const pick = <Item>(list: readonly Item[]) => list[Math.floor(chance() * list.length)];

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
    const target = pick(buttonsOf(phone).filter((view) => !isOver.test(labelOf(phone, view))));
    if (!target) return 'find nothing to tap';
    const { x, y, width, height } = phone.boxOf(target);
    const [left, top] = [x + width / 2, y + height / 2];
    const hold = chance() < 0.1 ? 700 : 40;
    const times = chance() < 0.1 ? 2 : 1;
    const what = `${hold > 100 ? 'hold' : times > 1 ? 'tap twice' : 'tap'} ${labelOf(phone, target)}`;
    if (left > 0 && left < size.width && top > 0 && top < size.height - keyboard.height)
      await touch.tap(left, top, { hold, times });
    return what;
  }

  return async () => {
    const dice = chance();
    if (keyboard.focused && dice < 0.45) return type();
    if (dice >= 0.25) return tap();
    if (dice >= 0.09) return drag();
    phone.back();
    return 'go back';
  };
}
