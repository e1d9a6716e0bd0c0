/**
 * Within this many milliseconds, a second tap is part of a double tap. An accidental second tap must not hit a control
 * that appeared after the first one: `openPage`, `SheetView`, `ConfirmSheet`, `StatusToggleButton` and, in browsers,
 * `doubleClicks` prevent that. A list or button that changes after a request needs `waitOutDoubleTap`.
 */
export const doubleTapGuardTime = 500;
