import { createContext, useContext, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Draws behind every `PainterBox` below it that has no painter of its own. */
const PainterProvider = createContext<ReactNode>(null);

/** Something with a drawing behind it, as large as itself. */
export function PainterBox({ painter, children }: { painter?: ReactNode; children: ReactNode }) {
  const given = useContext(PainterProvider);
  return (
    <View>
      <View aria-hidden style={[StyleSheet.absoluteFill, styles.painting]}>
        {painter ?? given}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ painting: { pointerEvents: 'none' } });
