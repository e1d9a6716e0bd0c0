import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { strongTextShadow } from '../theme/textShadows';
import type { TextPostColor } from '../posts/postShapes';
import { splitTitleInPairs } from './splitTitleInPairs';
import { textPostGradient } from '../posts/textPostGradient';

type Props = {
  /** If empty, the title is shown instead, with two words per line. */
  text: string;
  title?: string;
  caption?: string;
  color: TextPostColor;
  /** Splits the tile into two halves, without a text. */
  secondColor?: TextPostColor;
  header?: ReactNode;
  height: number;
};

/** A text post as a narrow, tall tile. */
export function TextPostTile({ text, title = '', caption, color, secondColor, header, height }: Props) {
  return (
    <View style={[styles.tile, { height }]}>
      <View style={styles.halves}>
        <View style={[styles.half, textPostGradient(color)]} />
        {secondColor && <View style={[styles.half, textPostGradient(secondColor)]} />}
      </View>
      <View style={styles.shade} />
      {!secondColor && (
        <View style={styles.texts}>
          <OmbrelText variant="light16" color={colors.grey[100]} numberOfLines={6} style={strongTextShadow}>
            {text || splitTitleInPairs(title)}
          </OmbrelText>
          {caption !== undefined && (
            <OmbrelText variant="light14" color={colors.grey[100]} numberOfLines={1} style={strongTextShadow}>
              {caption}
            </OmbrelText>
          )}
        </View>
      )}
      {header !== undefined && <View style={styles.header}>{header}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: 162, borderRadius: 24, overflow: 'hidden' },
  halves: { ...StyleSheet.absoluteFill, flexDirection: 'row', gap: 1 },
  half: { flex: 1 },
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundImage: 'linear-gradient(to right, #00000033, #00000033 33.3%, #0000004D 66.7%, #000000B3)',
  },
  texts: { paddingHorizontal: 16, paddingTop: 16, gap: 8 },
  header: { position: 'absolute', left: 10, right: 10, bottom: 10 },
});
