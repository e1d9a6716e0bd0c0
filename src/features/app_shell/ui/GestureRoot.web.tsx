/** Browsers need no root for gestures, so that library comes with the first page that has some. */
export { View as GestureRoot } from 'react-native';

let pressed: EventTarget | null = null;

// The first click of two may open a page, and the second would mark the texts there.
globalThis.addEventListener(
  'mousedown',
  (event) => {
    if (event.detail > 1 && event.target !== pressed) event.preventDefault();
    pressed = event.target;
  },
  { capture: true },
);
