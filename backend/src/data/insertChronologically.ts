/** Inserts a record in chronological order, since sample records aren't created in that order. */
export function insertChronologically<Item extends { createdAt: string }>(items: Item[], item: Item) {
  const index = items.findLastIndex(({ createdAt }) => createdAt <= item.createdAt) + 1;
  items.splice(index, 0, item);
}
