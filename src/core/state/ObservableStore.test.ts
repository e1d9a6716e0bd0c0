import { expect, test } from 'vitest';
import { ObservableStore } from './ObservableStore';

test('every listener gets the newest value last, even if another listener publishes it', () => {
  const store = new ObservableStore('');
  const heard: string[] = [];
  store.subscribe((value) => value === 'asked' && store.publish('answered'));
  store.subscribe((value) => heard.push(value));
  store.publish('asked');
  expect(heard.at(-1)).toBe('answered');
});
