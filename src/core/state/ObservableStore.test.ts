import { expect, test } from 'vitest';
import { ObservableStore } from './ObservableStore';

test('every listener gets the newest value last, even if another listener publishes it', () => {
  const store = new ObservableStore('');
  const received: string[] = [];
  store.subscribe((value) => value === 'asked' && store.publish('answered'));
  store.subscribe((value) => received.push(value));
  store.publish('asked');
  expect(received.at(-1)).toBe('answered');
});
