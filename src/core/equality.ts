/** Compares plain values field by field: entities, params and view models. */
export function isEqual(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || one === null || other === null) return false;
  const shape = Object.getPrototypeOf(one);
  // Anything with a behaviour of its own (a date, a store, a file) is equal only to itself.
  if (shape !== Object.getPrototypeOf(other) || (shape !== Object.prototype && shape !== Array.prototype))
    return false;
  const keys = Object.keys(one);
  return (
    keys.length === Object.keys(other).length &&
    keys.every((key) => key in other && isEqual(one[key as keyof object], other[key as keyof object]))
  );
}

/** A list read anew. What says the same as before stays the same object, so that only the rest is drawn again. */
export function keepEqual<Item extends { readonly id: string }>(
  before: readonly Item[],
  now: readonly Item[],
): readonly Item[] {
  const known = new Map(before.map((item) => [item.id, item]));
  const kept = now.map((item) => (isEqual(known.get(item.id), item) ? known.get(item.id)! : item));
  return kept.length === before.length && kept.every((item, i) => item === before[i]) ? before : kept;
}
