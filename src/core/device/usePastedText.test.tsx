import { NavigationContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react';
import type { ContextType } from 'react';
import { expect, test, vi } from 'vitest';
import { usePastedText } from './usePastedText';

test.each([
  ['receives pasted text', true, ['a.example']],
  ['below another one ignores pasted text', false, []],
])('a page %s', (_, isFocused, received) => {
  const navigation = { isFocused: () => isFocused, addListener: () => () => {}, getParent: () => undefined };
  const onText = vi.fn();
  renderHook(() => usePastedText(true, onText), {
    wrapper: ({ children }) => (
      <NavigationContext value={navigation as unknown as ContextType<typeof NavigationContext>}>
        {children}
      </NavigationContext>
    ),
  });
  const clipboardData = { getData: () => 'a.example' };
  document.dispatchEvent(Object.assign(new Event('paste'), { clipboardData }));
  expect(onText.mock.calls.flat()).toEqual(received);
});
