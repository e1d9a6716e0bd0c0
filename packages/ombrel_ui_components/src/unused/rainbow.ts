const colors = ['#FFF173', '#FF8D74', '#E96685', '#B75BFF', '#81C3FF', '#74FFE6'] as const;

/** The colors of the rainbow that highlights a few pictures, with their positions from 0 to 1. */
export function rainbow(...offsets: number[]) {
  return colors.map((color, i) => ({ color, offset: offsets[i]! }));
}

/** The rainbow as a background image, from the top left to the bottom right corner. */
export const rainbowImage = (...offsets: number[]) =>
  `linear-gradient(to bottom right, ${rainbow(...offsets)
    .map(({ color, offset }) => `${color} ${offset * 100}%`)
    .join(', ')})`;
