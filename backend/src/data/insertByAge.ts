/** Puts a record behind all that are older. Samples don't come in the order of their age; what people do does. */
export function insertByAge<Item extends { createdAt: string }>(items: Item[], item: Item) {
  const place = items.findLastIndex(({ createdAt }) => createdAt <= item.createdAt) + 1;
  items.splice(place, 0, item);
}
