/** Splits a list into chunks, such as the rows of a grid. The last chunk may be shorter. */
export const splitIntoGroups = <Item>(size: number, items: readonly Item[]): readonly (readonly Item[])[] =>
  Array.from({ length: Math.ceil(items.length / size) }, (_, i) => items.slice(i * size, (i + 1) * size));
