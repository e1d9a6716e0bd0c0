import type { Data } from './data.ts';

/**
 * Something that only one feature knows of, so that it needs no place in `Data`: each back end has its own, made when it
 * is first asked for. `const savedApps = remember(() => new Set<string>())`, then `savedApps(data).add(id)`.
 */
export function remember<Value>(make: () => Value): (data: Data) => Value {
  const values = new WeakMap<Data, Value>();
  return (data) => {
    const value = values.get(data) ?? make();
    values.set(data, value);
    return value;
  };
}
