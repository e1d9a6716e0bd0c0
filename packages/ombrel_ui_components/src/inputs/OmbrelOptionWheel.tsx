import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  scrollTo,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedStyle,
  useScrollOffset,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import type { OmbrelOption } from './OmbrelOptionList';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { OmbrelText } from '../text/OmbrelText';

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
  const wheel = useAnimatedRef<Animated.ScrollView>();
  const offset = useScrollOffset(wheel);
  const selected = Math.max(
    0,
    options.findIndex(({ id }) => id === selectedId),
  );
  const turnedTo = (row: number) => {
    const option = options[Math.min(Math.max(row, 0), options.length - 1)];
    if (option && option.id !== selectedId) onSelect?.(option.id);
  };
  useAnimatedReaction(
    () => Math.round(offset.get() / ROW),
    (row, before) => {
      if (before !== null && row !== before) scheduleOnRN(turnedTo, row);
    },
    [offset, turnedTo],
  );
  const turnTo = (row: number, animated: boolean) => scheduleOnUI(scrollTo, wheel, 0, row * ROW, animated);

  useEffect(() => {
    // A wheel that already stands there is being turned by hand.
    if (Math.round(offset.get() / ROW) !== selected) scheduleOnUI(scrollTo, wheel, 0, selected * ROW, false);
  }, [offset, selected, wheel]);

  return (
    <View style={styles.window}>
      <Animated.ScrollView
        ref={wheel}
        snapToInterval={ROW}
        decelerationRate="fast"
        showsVerticalScrollIndicator={false}
        style={styles.wheel}
        contentContainerStyle={styles.rows}
      >
        {options.map(({ id, label }, row) => (
          <Row
            key={id}
            label={label}
            row={row}
            offset={offset}
            selected={row === selected}
            onTap={() => turnTo(row, true)}
          />
        ))}
      </Animated.ScrollView>
    </View>
  );
}

type RowProps = {
  label: string;
  row: number;
  offset: SharedValue<number>;
  selected: boolean;
  onTap: () => void;
};

function Row({ label, row, offset, selected, onTap }: RowProps) {
  const style = useAnimatedStyle(() => {
    const distance = Math.abs(offset.get() / ROW - row);
    return {
      opacity: interpolate(distance, [0, AROUND + 1], [1, 0.2], 'clamp'),
      transform: [{ scale: interpolate(distance, [0, AROUND + 1], [1, 0.6], 'clamp') }],
    };
  }, [offset, row]);
  return (
    <Animated.View style={[styles.row, style]}>
      <OmbrelPressable role="radio" checked={selected} onTap={onTap} style={styles.row}>
        <OmbrelText variant="semiBold19" numberOfLines={1}>
          {label}
        </OmbrelText>
      </OmbrelPressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  window: { height: ROW * (2 * AROUND + 1) },
  // Browsers snap by style, phones by interval.
  wheel: { scrollSnapType: 'y mandatory' } as object,
  rows: { paddingVertical: ROW * AROUND },
  row: { height: ROW, alignItems: 'center', justifyContent: 'center', scrollSnapAlign: 'center' } as object,
});
