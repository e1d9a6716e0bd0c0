import { useSyncExternalStore } from 'react';
import type { ObservableStore } from './ObservableStore';

export function useStore<Value>(store: ObservableStore<Value>): Value {
  return useSyncExternalStore(
    store.subscribe,
    () => store.value,
    () => store.value,
  );
}
