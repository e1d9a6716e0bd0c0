import { StyleSheet } from 'react-native';
import { Picture } from 'ombrel_ui_components/src/images/Picture';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { ShrinkingView } from 'ombrel_ui_components/src/shrinking/ShrinkingHeader';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useCircleCover } from '../shared/useCircleCover';

/** A circle's cover. It blurs and darkens as the header shrinks, so that the name on it is readable. */
export function CircleCover({ url }: { url: string }) {
  const { source, onError } = useCircleCover(url);
  if (source === undefined) return <PlainView style={styles.background} />;
  return (
    <PlainView style={styles.background}>
      <Picture source={source} onError={onError} style={styles.picture} />
      <ShrinkingView opacity={[0, 1]} style={StyleSheet.absoluteFill}>
        <Picture source={source} blur={10} style={styles.blurredPicture} />
        <PlainView style={styles.shade} />
      </ShrinkingView>
    </PlainView>
  );
}

const styles = StyleSheet.create({
  background: { flex: 1, backgroundColor: colors.blueGrey[600] },
  // Without this, browsers show the picture in its original size.
  picture: { width: '100%', height: '100%' },
  // Larger than the cover, because the edges of a blurred picture are transparent.
  blurredPicture: { position: 'absolute', top: '-25%', left: '-10%', width: '120%', height: '150%' },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: '#00000059' },
});
