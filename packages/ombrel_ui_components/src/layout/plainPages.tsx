import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelLoader } from '../signs/OmbrelLoader';

/** A transparent page with its content slightly below the center. */
export function CenteredTransparentPage({ children }: { children: ReactNode }) {
  const { top, right, bottom, left } = useSafeAreaInsets();
  return (
    <View
      style={[
        styles.page,
        { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left },
      ]}
    >
      <View style={styles.above} />
      {children}
      <View style={styles.below} />
    </View>
  );
}

/** Shown while a video or the camera opens. */
export function BlackLoadingPage() {
  return (
    <View style={[styles.page, styles.black]}>
      <OmbrelLoader color="#FFFFFF" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  above: { flexGrow: 1.15 },
  below: { flexGrow: 0.85 },
  black: { justifyContent: 'center', backgroundColor: '#000000' },
});
