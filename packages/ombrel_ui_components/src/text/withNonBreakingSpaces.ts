/** Keeps a short text on one line. A space that carries an accent is a letter and stays. */
export const withNonBreakingSpaces = (text: string) => text.replace(/ (?![\p{M}\u200C\u200D])/gu, '\u00A0');
