import { memo, useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';
import {
  type ScrollViewInstance,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type PointerEvent,
} from 'react-native';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { adjustableProps } from '../focus/adjustableProps';
import { followPointer, swallowNextClick } from '../gestures/followPointer';
import { listenToScrollEnd } from '../gestures/listenToScrollEnd';
import { PlainView } from '../layout/PlainView';
import { SheetAwareScrollView } from '../layout/SheetAwareScrollView';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { OmbrelText } from '../text/OmbrelText';
import type { OmbrelOption } from './OmbrelOptionList';

const ROW = 40;
const HEIGHT = 132;
/** All rows that are at least this many rows from the middle look the same. */
const MAX_DISTANCE = 3;
/** Milliseconds without a scroll event after which the wheel counts as stopped. */
const stopDelay = 100;
/** A busy device may report no scroll events for this long while the wheel is turning. */
const maxEventGap = 1500;

type Props<Id extends string> = {
  /** The group's name for screen readers. */
  name: string;
  options: readonly OmbrelOption<Id>[];
  selectedId: Id;
  onSelect?: (id: Id) => void;
  /** Reports when the wheel starts and stops turning. An option under the finger is selected only when it stops. */
  onTurning?: (isTurning: boolean) => void;
};

/** A wheel to select an option by dragging or with the arrow keys. Designed for a light gray background. */
export function OmbrelOptionWheel<Id extends string>(props: Props<Id>) {
  const { name, options, selectedId, onSelect, onTurning } = props;
  const wheel = useRef<ScrollViewInstance>(null);
  const selected = Math.max(
    0,
    options.findIndex(({ id }) => id === selectedId),
  );
  const [currentRow, setCurrentRow] = useState(selected);
  const turnDetector = useTurnDetector(wheel);
  // Always the same function, because a new one would re-render all rows.
  const [scrollToRow] = useState(() => (row: number, animated = true) => {
    if (animated) turnDetector.expectScroll(row);
    wheel.current?.scrollTo({ y: row * ROW, animated });
  });
  const selectRow = (row: number) => {
    const option = options[row];
    if (option && option.id !== selectedId) onSelect?.(option.id);
  };
  // While the user turns the wheel, selects an option only when it stops: a fling passes dozens of options, and selecting each of them would
  // re-render the whole page.
  useEffect(() => turnDetector.setListeners({ onTurning, onStop: selectRow }));
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // While another page covers the wheel, browsers report an offset of 0, although the user hasn't turned it.
    if (nativeEvent.layoutMeasurement.height === 0) return;
    const row = Math.round(nativeEvent.contentOffset.y / ROW);
    if (options[row]) setCurrentRow(row);
    turnDetector.handleScroll(nativeEvent.contentOffset.y);
  };
  /** Sets `currentRow` at once, because a key that is held down repeats before the wheel reports its new position. */
  const moveByOne = (direction: 1 | -1) => {
    const row = currentRow + direction;
    if (!options[row]) return;
    setCurrentRow(row);
    selectRow(row);
    scrollToRow(row, false);
  };
  /** Lets the mouse drag the wheel, which browsers don't support. Moves by whole rows, or the wheel would snap back. */
  const dragWithMouse = ({ nativeEvent }: PointerEvent) => {
    if (nativeEvent.pointerType !== 'mouse') return;
    let row = currentRow;
    let isDragged = false;
    followPointer(nativeEvent, ({ y }) => {
      const nextRow = Math.min(Math.max(currentRow - Math.round(y / ROW), 0), options.length - 1);
      if (nextRow === row) return true;
      if (!isDragged) swallowNextClick();
      isDragged = true;
      row = nextRow;
      scrollToRow(row);
      return true;
    });
  };
  const [initialRow] = useState(selected);
  useEffect(() => scrollToRow(initialRow, false), [initialRow, scrollToRow]);
  const showSelectedRow = useEffectEvent((row: number) => {
    // If the wheel already shows this row, the user has turned it.
    if (row !== currentRow) scrollToRow(row, false);
  });
  useEffect(() => showSelectedRow(selected), [selected]);

  return (
    <View
      aria-label={name}
      aria-valuemin={0}
      aria-valuemax={options.length - 1}
      aria-valuenow={currentRow}
      aria-valuetext={options[currentRow]?.label}
      {...adjustableProps('list', moveByOne)}
      onPointerDown={dragWithMouse}
      style={styles.window}
    >
      <SheetAwareScrollView
        ref={wheel}
        nestedScrollEnabled
        // Not a tab stop, because the surrounding view handles the arrow keys.
        tabIndex={-1}
        snapToInterval={ROW}
        decelerationRate="fast"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        style={styles.wheel}
        contentContainerStyle={styles.rows}
      >
        {options.map(({ id, label }, row) => (
          <Row
            key={id}
            label={label}
            row={row}
            distance={Math.min(Math.abs(row - currentRow), MAX_DISTANCE)}
            onTap={scrollToRow}
          />
        ))}
      </SheetAwareScrollView>
      <PlainView style={[styles.band, styles.top]} />
      <PlainView style={[styles.band, styles.bottom]} />
    </View>
  );
}

interface WheelListeners {
  onTurning?: (isTurning: boolean) => void;
  onStop: (row: number) => void;
}

/** Detects when a wheel starts and stops turning, even if a busy device reports its scroll events late. */
function useTurnDetector(wheel: RefObject<ScrollViewInstance | null>) {
  const [detector] = useState(() => {
    let listeners: WheelListeners | undefined;
    let isTurning = false;
    let offset = 0;
    let stopTimer: ReturnType<typeof setTimeout> | undefined;
    let supportsScrollEnd = false;
    const start = () => {
      if (!isTurning) listeners?.onTurning?.(true);
      isTurning = true;
    };
    const stopAfter = (delay = stopDelay) => {
      clearTimeout(stopTimer);
      stopTimer = setTimeout(stop, delay);
    };
    const stop = () => {
      // Between two rows the wheel is still turning, even without scroll events.
      if (Math.abs(offset - Math.round(offset / ROW) * ROW) > 1) return stopAfter();
      isTurning = false;
      listeners?.onStop(Math.round(offset / ROW));
      listeners?.onTurning?.(false);
    };
    return {
      setListeners: (next: WheelListeners) => void (listeners = next),
      expectScroll(row: number) {
        if (Math.abs(offset - row * ROW) <= 1) return;
        start();
        stopAfter(maxEventGap);
      },
      handleScroll(newOffset: number) {
        // Browsers repeat the last scroll event after the end.
        if (newOffset === offset) return;
        offset = newOffset;
        start();
        stopAfter(supportsScrollEnd ? maxEventGap : stopDelay);
      },
      watchScrollEnd(view: ScrollViewInstance) {
        supportsScrollEnd = listenToScrollEnd(view, (lastOffset) => {
          offset = lastOffset;
          stopAfter();
        });
      },
    };
  });
  useEffect(() => {
    if (wheel.current) detector.watchScrollEnd(wheel.current);
  }, [wheel, detector]);
  return detector;
}

type RowProps = { label: string; row: number; distance: number; onTap: (row: number) => void };

/** Memoized, because a turn changes only the few visible ones of a hundred rows. */
const Row = memo(function Row({ label, row, distance, onTap }: RowProps) {
  return (
    <AnimatedView style={[styles.row, rowTransition, looks[distance]]}>
      <OmbrelPressable role="none" onTap={() => onTap(row)} style={[styles.row, styles.wide]}>
        <OmbrelText variant="semiBold19" numberOfLines={1}>
          {label}
        </OmbrelText>
      </OmbrelPressable>
    </AnimatedView>
  );
});

/** Rows get fainter and smaller with their distance from the middle. */
const looks = Array.from({ length: MAX_DISTANCE + 1 }, (_, distance) => ({
  opacity: 1 - (0.8 * distance) / MAX_DISTANCE,
  transform: [{ scale: 1 - (0.4 * distance) / MAX_DISTANCE }],
}));

const rowTransition = transition(['opacity', 'transform'], 150);

const styles = StyleSheet.create({
  // Without `userSelect`, dragging the mouse would select the texts.
  window: { height: HEIGHT, borderRadius: 8, userSelect: 'none' },
  // For browsers. Phones use `snapToInterval`.
  wheel: { scrollSnapType: 'y mandatory' } as object,
  rows: { paddingVertical: (HEIGHT - ROW) / 2 },
  band: { position: 'absolute', left: 0, right: 0, height: 46, pointerEvents: 'none' },
  top: { top: 0, backgroundImage: 'linear-gradient(to bottom, #F9F9F9, #F9F9F900)' },
  bottom: { bottom: 0, backgroundImage: 'linear-gradient(to top, #F9F9F9, #F9F9F900)' },
  row: { height: ROW, alignItems: 'center', justifyContent: 'center', scrollSnapAlign: 'center' } as object,
  // Lets the user tap next to the text too.
  wide: { alignSelf: 'stretch' },
});
