import { act, renderHook } from '@testing-library/react';
import { useDeferredValue, useLayoutEffect, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { expect, test, vi } from 'vitest';
import { englishUiTexts } from '../../gallery/englishUiTexts';
import { OmbrelUiProvider } from '../OmbrelUiProvider';
import { useLoadMore, type PagedItems } from './useLoadMore';

const view = 600;

type Place = { offset: number; content?: number; hasNextPage?: boolean };

test.each<[string, Place, number]>([
  ['pulled a little past its last row', { offset: 1440 }, 0],
  ['pulled well past it', { offset: 1460 }, 1],
  ['pulled while more is to come', { offset: 1460, hasNextPage: true }, 0],
  ['shorter than its view, and at rest', { offset: 0, content: 100 }, 0],
])('a list %s', (_, { offset, content = 2000, hasNextPage = false }, told) => {
  const onListEnd = vi.fn();
  const list = { items: [1], pageInfo: { lastId: '1', hasNextPage } };
  const { result } = renderHook(() => useLoadMore({ list, onLoadMore: async () => {} }), {
    wrapper: ({ children }) => (
      <OmbrelUiProvider texts={englishUiTexts} onListEnd={onListEnd}>
        {children}
      </OmbrelUiProvider>
    ),
  });
  const nativeEvent = {
    contentOffset: { y: offset },
    contentSize: { height: content },
    layoutMeasurement: { height: view },
  };
  result.current.scrollProps.onScroll({ nativeEvent } as NativeSyntheticEvent<NativeScrollEvent>);
  expect(onListEnd).toHaveBeenCalledTimes(told);
});

test('a page whose rows are drawn a little later has not failed', async () => {
  const nothing = { items: [], pageInfo: { lastId: '', hasNextPage: true } };
  const seen = new Set<string>();
  const { result } = renderHook(() => {
    const [loaded, setLoaded] = useState<PagedItems<number>>(nothing);
    const list = useDeferredValue(loaded);
    const onLoadMore = async () => {
      setLoaded({ items: [1], pageInfo: { lastId: '1', hasNextPage: true } });
      await Promise.resolve();
    };
    const { isStuck, retry } = useLoadMore({ list, onLoadMore });
    useLayoutEffect(() => void seen.add(`${list.items.length} rows, ${isStuck ? 'stuck' : 'fine'}`));
    return retry;
  });
  await act(async () => result.current());
  expect([...seen]).toEqual(['0 rows, fine', '1 rows, fine']);
});

test('talk that grows upwards stops loading far from its top, though nobody has scrolled', async () => {
  vi.useFakeTimers();
  const pages = (count: number) => ({
    items: Array(count),
    pageInfo: { lastId: `${count}`, hasNextPage: true },
  });
  const { result } = renderHook(() => {
    const [list, setList] = useState(pages(1));
    const onLoadMore = async () => setList(pages(list.items.length + 1));
    const { scrollProps } = useLoadMore({ list, onLoadMore, threshold: 3000, end: 'top' });
    const height = 900 * list.items.length;
    useLayoutEffect(() => scrollProps.onContentSizeChange(0, height));
    return { scrollProps, height };
  });
  const nativeEvent = {
    contentOffset: { y: 300 },
    contentSize: { height: 900 },
    layoutMeasurement: { height: view },
  } as NativeScrollEvent;
  act(() => result.current.scrollProps.onScroll({ nativeEvent } as NativeSyntheticEvent<NativeScrollEvent>));
  for (let i = 0; i < 20; i++) await act(() => vi.advanceTimersByTimeAsync(200));
  vi.useRealTimers();
  // 3,300 points above the place where one reads.
  expect(result.current.height).toBe(4500);
});
