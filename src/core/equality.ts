/** Deep equality for plain values: entities, params and view models. */
export function isEqual(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true;
  if (Array.isArray(one) && Array.isArray(other))
    return one.length === other.length && one.every((item, i) => isEqual(item, other[i]));
  if (typeof one !== 'object' || typeof other !== 'object' || one === null || other === null) return false;
  // A class instance (a date, a store, a file) is equal only to itself.
  if (Object.getPrototypeOf(one) !== Object.prototype || Object.getPrototypeOf(other) !== Object.prototype)
    return false;
  const keys = Object.keys(one);
  return (
    keys.length === Object.keys(other).length &&
    keys.every((key) => key in other && isEqual(one[key as keyof object], other[key as keyof object]))
  );
}

/** Returns only the changes that differ from the current values. */
export const omitUnchanged = <Changes extends object>(currentValues: object, changes: Changes) =>
  Object.fromEntries(
    Object.entries(changes).filter(([key, value]) => !isEqual(value, currentValues[key as keyof object])),
  ) as Partial<Changes>;

export const hasDefinedValue = (changes: object) =>
  Object.values(changes).some((value) => value !== undefined);

/** Returns the new items, but reuses the old objects of unchanged ones, so that only changed rows re-render. */
export function reuseUnchangedItems<Item extends { readonly id: string }>(
  oldItems: readonly Item[],
  newItems: readonly Item[],
): readonly Item[] {
  const oldItemsById = new Map(oldItems.map((item) => [item.id, item]));
  const items = newItems.map((item) =>
    isEqual(oldItemsById.get(item.id), item) ? oldItemsById.get(item.id)! : item,
  );
  return items.length === oldItems.length && items.every((item, i) => item === oldItems[i])
    ? oldItems
    : items;
}
