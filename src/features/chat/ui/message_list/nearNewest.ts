/** Whoever is so few points away from the newest message is reading along. */
export const nearNewest = 60;
