const colors = ['#FFF173', '#FF8D74', '#E96685', '#B75BFF', '#81C3FF', '#74FFE6'] as const;

/** The colors of the rainbow that highlights a few pictures, with their positions from 0 to 1. */
export function rainbow(...places: number[]) {
  return colors.map((color, i) => ({ color, place: places[i]! }));
}

/** The rainbow as a background image, from the top left to the bottom right corner. */
export const rainbowImage = (...places: number[]) =>
  `linear-gradient(to bottom right, ${rainbow(...places)
    .map(({ color, place }) => `${color} ${place * 100}%`)
    .join(', ')})`;
