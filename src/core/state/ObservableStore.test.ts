import { expect, test } from 'vitest';
import { ObservableStore } from './ObservableStore';

test('everybody hears of the newest value last, also when a listener publishes in turn', () => {
  const store = new ObservableStore('');
  const heard: string[] = [];
  store.subscribe((value) => value === 'asked' && store.publish('answered'));
  store.subscribe((value) => heard.push(value));
  store.publish('asked');
  expect(heard.at(-1)).toBe('answered');
});
