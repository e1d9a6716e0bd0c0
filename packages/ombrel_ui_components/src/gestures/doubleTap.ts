/**
 * The second of two quick taps comes sooner. By mistake it would hit what the first one has brought: `openPage`, `SheetView`,
 * `ConfirmSheet`, `StandingButton` and, for browsers, `doubleClicks` keep it off. A list or button that changes after a
 * request needs `outlastDoubleTap`.
 */
export const doubleTap = 500;
