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
