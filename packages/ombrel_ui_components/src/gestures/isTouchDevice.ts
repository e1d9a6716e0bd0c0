/** True if touch is the main input method. Focusing a text field then opens the on-screen keyboard. */
export const isTouchDevice = globalThis.matchMedia?.('(pointer: coarse)').matches ?? true;
