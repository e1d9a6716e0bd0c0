/** True if touch is the main input method. Focusing a text field then opens the on-screen keyboard. */
export const isTouched = globalThis.matchMedia?.('(pointer: coarse)').matches ?? true;
