const colors = ['#FFF173', '#FF8D74', '#E96685', '#B75BFF', '#81C3FF', '#74FFE6'] as const;

/** The rainbow that sets off a few pictures, with the places of its colours from 0 to 1. */
export function rainbow(...places: number[]) {
  return colors.map((color, i) => ({ color, place: places[i]! }));
}

/** The same behind a view, from its top left corner to the opposite one. */
export const rainbowImage = (...places: number[]) =>
  `linear-gradient(to bottom right, ${rainbow(...places)
    .map(({ color, place }) => `${color} ${place * 100}%`)
    .join(', ')})`;
