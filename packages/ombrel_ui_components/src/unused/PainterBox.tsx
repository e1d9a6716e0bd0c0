import { createContext, useContext, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** The painter of a `PainterBox` without its own. Not provided anywhere yet. */
const PainterProvider = createContext<ReactNode>(null);

/** Shows a drawing behind its content, in the same size. */
export function PainterBox({ painter, children }: { painter?: ReactNode; children: ReactNode }) {
  const defaultPainter = useContext(PainterProvider);
  return (
    <View>
      <View aria-hidden style={[StyleSheet.absoluteFill, styles.painting]}>
        {painter ?? defaultPainter}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ painting: { pointerEvents: 'none' } });
