import { act, renderHook } from '@testing-library/react';
import { useDeferredValue, useLayoutEffect, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { expect, test, vi } from 'vitest';
import { englishUiTexts } from '../../gallery/englishUiTexts';
import { OmbrelUiProvider } from '../OmbrelUiProvider';
import { useLoadMore } from './useLoadMore';

const view = 600;

const pages = (count: number, needsRetry = false) => ({
  items: Array<number>(count).fill(0),
  pageInfo: { hasNextPage: true, needsRetry },
});

/** Lets two seconds pass, in steps, because React renders only at the end of each `act`. */
async function passTime() {
  for (let i = 0; i < 20; i++) await act(() => vi.advanceTimersByTimeAsync(100));
}

type ScrollState = { offset: number; content?: number; hasNextPage?: boolean };

test.each<[string, ScrollState, number]>([
  ['not called if the list is pulled slightly past its last row', { offset: 1440 }, 0],
  ['called if the list is pulled far past its last row', { offset: 1460 }, 1],
  ['not called while there are more pages', { offset: 1460, hasNextPage: true }, 0],
  ['not called if the list is shorter than its viewport and at rest', { offset: 0, content: 100 }, 0],
])('onListEnd is %s', (_, { offset, content = 2000, hasNextPage = false }, calls) => {
  const onListEnd = vi.fn();
  const list = { items: [1], pageInfo: { hasNextPage, needsRetry: false } };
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
  expect(onListEnd).toHaveBeenCalledTimes(calls);
});

test('a loaded page whose rows haven’t rendered yet doesn’t count as failed', async () => {
  const seen = new Set<string>();
  const { result } = renderHook(() => {
    const [loaded, setLoaded] = useState(pages(0));
    const list = useDeferredValue(loaded);
    const onLoadMore = async () => {
      setLoaded(pages(1));
      await Promise.resolve();
    };
    const { needsRetry, retry } = useLoadMore({ list, onLoadMore });
    useLayoutEffect(() => void seen.add(`${list.items.length} rows, ${needsRetry ? 'stuck' : 'fine'}`));
    return retry;
  });
  await act(async () => result.current());
  expect([...seen]).toEqual(['0 rows, fine', '1 rows, fine']);
});

test('a list that needs a retry loads again only when the user scrolls, even if it is copied', async () => {
  vi.useFakeTimers();
  const onLoadMore = vi.fn();
  const { result } = renderHook(() => {
    const [list, setList] = useState(pages(0));
    onLoadMore.mockImplementation(async () => setList(pages(0, true)));
    return useLoadMore({ list: { ...list, items: [...list.items] }, onLoadMore });
  });
  await passTime();
  expect(result.current.needsRetry).toBe(true);
  expect(onLoadMore).toHaveBeenCalledOnce();
  act(() => result.current.scrollProps.onWheel());
  await passTime();
  vi.useRealTimers();
  expect(onLoadMore).toHaveBeenCalledTimes(2);
});

test('a list that failed to load on an earlier page is loaded again, once', async () => {
  vi.useFakeTimers();
  const onLoadMore = vi.fn(async () => {});
  const { result } = renderHook(() => {
    const [list] = useState(pages(0, true));
    return useLoadMore({ list, onLoadMore });
  });
  expect(result.current.needsRetry).toBe(false);
  await passTime();
  vi.useRealTimers();
  expect(onLoadMore).toHaveBeenCalledOnce();
  expect(result.current.needsRetry).toBe(true);
});

test('a load that changes nothing is repeated only when the user scrolls', async () => {
  vi.useFakeTimers();
  const onLoadMore = vi.fn(async () => {});
  const { result } = renderHook(() => {
    const [list] = useState(pages(0));
    return useLoadMore({ list, onLoadMore });
  });
  await passTime();
  expect(onLoadMore).toHaveBeenCalledOnce();
  act(() => result.current.scrollProps.onWheel());
  await passTime();
  vi.useRealTimers();
  expect(onLoadMore).toHaveBeenCalledTimes(2);
});

test('a list that was covered while new rows arrived loads more once it is visible again', async () => {
  vi.useFakeTimers();
  const onLoadMore = vi.fn(async () => {});
  const { result, rerender } = renderHook(({ list }) => useLoadMore({ list, onLoadMore }).scrollProps, {
    initialProps: { list: pages(1) },
  });
  const lay = (height: number) =>
    act(() => result.current.onLayout({ nativeEvent: { layout: { height } } } as LayoutChangeEvent));
  const wait = () => act(() => vi.advanceTimersByTimeAsync(300));
  lay(view);
  act(() => result.current.onContentSizeChange(0, 2000));
  lay(0);
  rerender({ list: pages(2) });
  act(() => result.current.onContentSizeChange(0, 500));
  await wait();
  expect(onLoadMore).not.toHaveBeenCalled();
  lay(view);
  await wait();
  vi.useRealTimers();
  expect(onLoadMore).toHaveBeenCalledOnce();
});

test('a list that grows at the top stops loading once the threshold is filled, even without scroll events', async () => {
  vi.useFakeTimers();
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
  // The first height with more than 3,000 points above the viewport.
  expect(result.current.height).toBe(4500);
});
