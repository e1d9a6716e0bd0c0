import { useState, type Key, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { clipping } from 'ombrel_ui_components/src/layout/clipping';

interface Props {
  rows: readonly ReactElement[];
  /** Shown below the last visible row. */
  footer: ReactElement;
  footerHeight: number;
}

/** Shows the first rows, as many as fit completely into the available height. */
export function FittingRows({ rows, footer, footerHeight }: Props) {
  const [availableHeight, setAvailableHeight] = useState(0);
  const [rowBottoms, setRowBottoms] = useState<ReadonlyMap<Key | null, number>>(new Map());
  const fittingBottoms = rows
    .map(({ key }) => rowBottoms.get(key) ?? Infinity)
    .filter((y) => y <= availableHeight - footerHeight);
  return (
    <View
      style={styles.container}
      onLayout={({ nativeEvent }) => setAvailableHeight(nativeEvent.layout.height)}
    >
      <View style={[styles.rows, { height: Math.max(0, ...fittingBottoms) }]}>
        {rows.map((row, i) => (
          <View
            key={row.key}
            aria-hidden={i >= fittingBottoms.length}
            onLayout={({ nativeEvent: { layout } }) =>
              setRowBottoms((previous) => new Map(previous).set(row.key, layout.y + layout.height))
            }
            style={i >= fittingBottoms.length && styles.hiddenRow}
          >
            {row}
          </View>
        ))}
      </View>
      {footer}
    </View>
  );
}

/** Hidden rows are still rendered, to measure them. With clipping alone, browsers could still focus them. */
const notFocusable = { visibility: 'hidden' } as object;

const styles = StyleSheet.create({
  container: { flex: 1 },
  rows: clipping,
  hiddenRow: { opacity: 0, pointerEvents: 'none', ...notFocusable },
});
