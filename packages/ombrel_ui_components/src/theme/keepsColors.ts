/**
 * For controls that say something by their colours alone. Where people have browsers use colours of their own, everything
 * else takes those: a white tick on blue would be white on white.
 */
export const keepsColors = { forcedColorAdjust: 'none' } as object;
