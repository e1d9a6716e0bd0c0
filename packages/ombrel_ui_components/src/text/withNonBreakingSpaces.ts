/** Keeps a short text on one line. A space with a combining accent is a visible character and isn't replaced. */
export const withNonBreakingSpaces = (text: string) => text.replace(/ (?![\p{M}\u200C\u200D])/gu, '\u00A0');
