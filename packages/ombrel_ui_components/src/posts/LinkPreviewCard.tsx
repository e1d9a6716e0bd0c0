import { StyleSheet, useWindowDimensions, type DimensionValue } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { MaybePressable } from '../buttons/MaybePressable';
import { GradientShade } from '../images/GradientShade';
import { imageForUrl } from '../images/imageSource';
import { KeyColourBox } from '../images/KeyColourBox';
import { OmbrelImageView } from '../images/OmbrelImageView';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { softTextShadow } from '../theme/textShadows';
import type { LinkMetadata } from './postShapes';

type Props = {
  url: string;
  metadata: LinkMetadata;
  /** Half of the window's height by default. */
  height?: DimensionValue;
  cornerRadius?: number;
  onTap?: (url: string) => void;
  onDoubleTap?: () => void;
};

/** A preview of a link, with the picture, title and description of the linked page. */
export function LinkPreviewCard({ url, metadata, height, cornerRadius = 24, onTap, onDoubleTap }: Props) {
  const window = useWindowDimensions();
  const { title, description, imageUrl } = metadata;
  const isLow = typeof height === 'number' && height < 240;
  return (
    <MaybePressable
      role="link"
      label={[title || url, description].filter(Boolean).join('. ')}
      onTap={onTap && (() => onTap(url))}
      onDoubleTap={onDoubleTap}
      style={[styles.card, { height: height ?? window.height / 2, borderRadius: cornerRadius }]}
    >
      <OmbrelImageView
        source={imageForUrl(imageUrl, { fit: 'cover' })}
        placeholder={<KeyColourBox colourKey={url} />}
      />
      <GradientShade look={isLow ? 'lowTitle' : 'title'} />
      <PlainView style={styles.texts}>
        <OmbrelText variant="medium18" color={colors.grey[100]} numberOfLines={2} style={softTextShadow}>
          {title || url}
        </OmbrelText>
        {description !== '' && (
          <OmbrelText variant="light14" color={colors.grey[100]} numberOfLines={2} style={softTextShadow}>
            {description}
          </OmbrelText>
        )}
      </PlainView>
    </MaybePressable>
  );
}

const styles = StyleSheet.create({
  card: { flexShrink: 1, alignSelf: 'stretch', overflow: 'hidden' },
  texts: { position: 'absolute', left: 16, right: 16, bottom: 20, gap: 4 },
});
