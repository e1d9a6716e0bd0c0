import { useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { inert } from '../focus/inert';

/** Shows a whole page, scaled down to the size of its container. Nothing in it can be tapped. */
export function ScaledScreenPreview({ children }: { children: ReactNode }) {
  const screen = useWindowDimensions();
  const [box, setBox] = useState({ width: 0, height: 0 });
  const scale = [{ scaleX: box.width / screen.width }, { scaleY: box.height / screen.height }];
  return (
    <View {...inert()} onLayout={({ nativeEvent }) => setBox(nativeEvent.layout)} style={styles.box}>
      <View style={[screen, styles.page, { transform: scale }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  page: { transformOrigin: 'top left' },
});
