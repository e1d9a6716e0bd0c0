/** Inserts a record in chronological order, since sample records aren't created in that order. */
export function insertChronologically<Item extends { createdAt: string }>(items: Item[], item: Item) {
  const place = items.findLastIndex(({ createdAt }) => createdAt <= item.createdAt) + 1;
  items.splice(place, 0, item);
}
