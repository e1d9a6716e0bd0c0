/**
 * Within this many milliseconds, a second tap is part of a double tap. An accidental one must not hit what appeared
 * after the first tap: `openPage`, `SheetView`, `ConfirmSheet`, `StandingButton` and, in browsers, `doubleClicks`
 * prevent that. A list or button that changes after a request needs `outlastDoubleTap`.
 */
export const doubleTap = 500;
