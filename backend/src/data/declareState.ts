import type { Data } from './data.ts';

/**
 * Declares state that only one feature needs, so that `Data` doesn't contain it. Each back end has its own value,
 * created on first access. `const savedApps = declareState(() => new Set<string>())`, then `savedApps(data).add(id)`.
 */
export function declareState<Value>(create: () => Value): (data: Data) => Value {
  const values = new WeakMap<Data, Value>();
  return (data) => {
    const value = values.get(data) ?? create();
    values.set(data, value);
    return value;
  };
}
