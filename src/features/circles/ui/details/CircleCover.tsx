import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useImage } from 'ombrel_ui_components/src/assets/useImage';
import { Picture } from 'ombrel_ui_components/src/images/Picture';
import { ShrinkingView } from 'ombrel_ui_components/src/shrinking/ShrinkingHeader';
import { colors } from 'ombrel_ui_components/src/theme/colors';

/** A circle's own picture, or the one for all. It blurs and darkens as the header shrinks, so that the name can be read. */
export function CircleCover({ url }: { url: string }) {
  const image = useImage('assets/images/circle_back.webp');
  const [missing, setMissing] = useState('');
  const common = image && 'source' in image ? image.source : '';
  const source = url !== '' && url !== missing ? url : common;
  if (source === '') return <View style={styles.ground} />;
  return (
    <View style={styles.ground}>
      <Picture source={source} onError={() => setMissing(url)} style={StyleSheet.absoluteFill} />
      <ShrinkingView opacity={[0, 1]} style={StyleSheet.absoluteFill}>
        <Picture source={source} blur={10} style={styles.blurred} />
        <View style={styles.shade} />
      </ShrinkingView>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.blueGrey[600] },
  // Its edges would let through what lies behind.
  blurred: { position: 'absolute', top: -20, bottom: -20, left: -20, right: -20 },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: '#00000059' },
});
