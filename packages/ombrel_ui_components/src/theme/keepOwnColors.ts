/**
 * For controls whose state is only visible by their colors. In forced-colors mode, browsers replace all other colors: a
 * white check mark on blue would become white on white.
 */
export const keepOwnColors = { forcedColorAdjust: 'none' } as object;
