import { useState, type Key, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { clipping } from 'ombrel_ui_components/src/layout/clipping';

interface Props {
  rows: readonly ReactElement[];
  /** Shown below the last visible row. */
  end: ReactElement;
  endHeight: number;
}

/** Shows the first rows, as many as fit completely into the available height. */
export function FittingRows({ rows, end, endHeight }: Props) {
  const [room, setRoom] = useState(0);
  const [ends, setEnds] = useState<ReadonlyMap<Key | null, number>>(new Map());
  const fitting = rows.map(({ key }) => ends.get(key) ?? Infinity).filter((y) => y <= room - endHeight);
  return (
    <View style={styles.room} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}>
      <View style={[styles.rows, { height: Math.max(0, ...fitting) }]}>
        {rows.map((row, i) => (
          <View
            key={row.key}
            aria-hidden={i >= fitting.length}
            onLayout={({ nativeEvent: { layout } }) =>
              setEnds((before) => new Map(before).set(row.key, layout.y + layout.height))
            }
            style={i >= fitting.length && styles.tooMuch}
          >
            {row}
          </View>
        ))}
      </View>
      {end}
    </View>
  );
}

/** Rows that don't fit are rendered to be measured. If they were only clipped, browsers could still focus them. */
const unreachable = { visibility: 'hidden' } as object;

const styles = StyleSheet.create({
  room: { flex: 1 },
  rows: clipping,
  tooMuch: { opacity: 0, pointerEvents: 'none', ...unreachable },
});
