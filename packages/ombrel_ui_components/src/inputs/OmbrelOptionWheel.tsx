import { useEffect, useEffectEvent, useRef, useState, type ComponentRef } from 'react';
import {
  type ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { ScrollInside } from '../layout/ScrollInside';
import { MovingView } from '../motion/MovingView';
import { transition } from '../motion/transition';
import { OmbrelText } from '../text/OmbrelText';
import type { OmbrelOption } from './OmbrelOptionList';

const ROW = 40;
/** Rows in sight above and below the chosen one. */
const AROUND = 2;

type Props<Id extends string> = {
  options: readonly OmbrelOption<Id>[];
  selectedId: Id;
  onSelect?: (id: Id) => void;
};

/** A wheel that is turned to the option one wants. */
export function OmbrelOptionWheel<Id extends string>({ options, selectedId, onSelect }: Props<Id>) {
  const wheel = useRef<ComponentRef<typeof ScrollView>>(null);
  const [turnedTo, setTurnedTo] = useState(0);
  const selected = Math.max(
    0,
    options.findIndex(({ id }) => id === selectedId),
  );
  const turn = (row: number, animated: boolean) => wheel.current?.scrollTo({ y: row * ROW, animated });
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const row = Math.round(nativeEvent.contentOffset.y / ROW);
    const option = options[row];
    if (!option || row === turnedTo) return;
    setTurnedTo(row);
    if (option.id !== selectedId) onSelect?.(option.id);
  };

  const follow = useEffectEvent((row: number) => {
    // A wheel that already stands there is being turned by hand.
    if (row !== turnedTo) turn(row, false);
  });
  useEffect(() => follow(selected), [selected]);

  return (
    <View role="radiogroup" style={styles.window}>
      <ScrollInside
        ref={wheel}
        nestedScrollEnabled
        snapToInterval={ROW}
        decelerationRate="fast"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        style={styles.wheel}
        contentContainerStyle={styles.rows}
      >
        {options.map(({ id, label }, row) => (
          <MovingView key={id} style={[styles.row, moving, lookAt(Math.abs(row - turnedTo))]}>
            <OmbrelPressable
              role="radio"
              checked={row === selected}
              onTap={() => turn(row, true)}
              style={styles.row}
            >
              <OmbrelText variant="semiBold19" numberOfLines={1}>
                {label}
              </OmbrelText>
            </OmbrelPressable>
          </MovingView>
        ))}
      </ScrollInside>
    </View>
  );
}

/** The further from the middle, the fainter and smaller. */
function lookAt(distance: number) {
  const part = Math.min(distance / (AROUND + 1), 1);
  return { opacity: 1 - 0.8 * part, transform: [{ scale: 1 - 0.4 * part }] };
}

const moving = transition(['opacity', 'transform'], 150);

const styles = StyleSheet.create({
  window: { height: ROW * (2 * AROUND + 1) },
  // Browsers snap by style, phones by interval.
  wheel: { scrollSnapType: 'y mandatory' } as object,
  rows: { paddingVertical: ROW * AROUND },
  row: { height: ROW, alignItems: 'center', justifyContent: 'center', scrollSnapAlign: 'center' } as object,
});
