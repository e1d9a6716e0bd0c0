/** Whether fingers are the main way to point here. Then a field that has the focus brings up a keyboard of its own. */
export const isTouched = globalThis.matchMedia?.('(pointer: coarse)').matches ?? true;
