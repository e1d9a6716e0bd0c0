import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { MaybePressable } from '../buttons/MaybePressable';
import { imageForUrl, type OmbrelImageSource } from '../images/imageSource';
import { OmbrelImageView } from '../images/OmbrelImageView';
import { PlainView } from '../layout/PlainView';
import { VerifiedMark } from '../signs/VerifiedMark';
import { colors } from '../theme/colors';
import { EmojiAvatar } from './EmojiAvatar';

type Props = {
  /** A URL, an emoji, or any other image source. */
  image: string | OmbrelImageSource;
  size?: number;
  emojiSize?: number;
  /** `cover` fills the circle, `fit` leaves a margin. The default is `cover` for photos, and `fit` for other images. */
  contentFit?: 'cover' | 'fit';
  backgroundColor?: string;
  /** Adds a ring in this color, or in the pattern `backgroundImage`. `ringRatio` is its width relative to `size`. */
  ringColor?: string;
  backgroundImage?: ImageName;
  ringRatio?: number;
  /** Shown while the picture loads, or if there is none. A smiley by default. */
  fallback?: ReactNode;
  isVerified?: boolean;
  hasCrown?: boolean;
  hasShadow?: boolean;
  onTap?: () => void;
  /** Describes the avatar to screen readers. Only needed with `onTap`. */
  label?: string;
  /** A small button on the lower edge: `AvatarAddButton`. */
  addButton?: ReactNode;
};

/** The round picture of a person, a circle or a chat. */
export function OmbrelAvatar(props: Props) {
  // Computed defaults aren't part of the destructuring, because React's compiler would skip this component.
  const { image, size = 100 } = props;
  const emojiSize = props.emojiSize ?? size / 2;
  const fallback = props.fallback ?? <EmojiAvatar size={size} />;
  const { backgroundColor = colors.lightBlue[500], ringColor, backgroundImage, ringRatio = 0.1 } = props;
  const { isVerified, hasCrown, hasShadow, onTap, label, addButton } = props;

  const source = typeof image === 'string' ? imageForUrl(image) : image;
  const isPhoto = source.type === 'url' || source.type === 'file';
  const contentFit = props.contentFit ?? (isPhoto ? 'cover' : 'fit');
  const hasRing = ringColor !== undefined || backgroundImage !== undefined;

  const inset = contentFit === 'fit' ? size * 0.2 : 0;
  const contentSize = size - 2 * inset;
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <PlainView style={[circle, hasShadow && styles.shadow]}>
      <MaybePressable label={label} onTap={onTap} hitSlop={Math.max(0, (44 - size) / 2)}>
        <PlainView style={[styles.body, circle, { backgroundColor: ringColor ?? backgroundColor }]}>
          {backgroundImage && <OmbrelImageAsset name={backgroundImage} fit="cover" style={styles.fill} />}
          {hasRing && <PlainView style={[styles.disc, { inset: size * ringRatio, backgroundColor }]} />}
          <OmbrelImageView
            source={withEmojiSize(source, emojiSize)}
            placeholder={fallback}
            style={[styles.content, { left: inset, top: inset, width: contentSize, height: contentSize }]}
          />
        </PlainView>
      </MaybePressable>
      {hasCrown && <AvatarCrown size={size} />}
      {addButton}
      {isVerified && <VerifiedMark size={size * 0.4} style={styles.badge} />}
    </PlainView>
  );
}

/** A tilted crown at the upper left. */
function AvatarCrown({ size }: { size: number }) {
  const height = size * 0.4;
  const transform = [{ translateX: -0.4 * height }, { translateY: -0.4 * height }, { rotate: '-0.15rad' }];
  return (
    <PlainView style={[styles.crown, { transform }]}>
      <OmbrelImageAsset name="assets/images/crown.webp" height={height} />
    </PlainView>
  );
}

function withEmojiSize(source: OmbrelImageSource, fontSize: number): OmbrelImageSource {
  if (source.type !== 'emoji') return source;
  return { ...source, style: [{ fontSize, lineHeight: fontSize * 1.25 }, source.style] };
}

const styles = StyleSheet.create({
  body: { overflow: 'hidden' },
  fill: StyleSheet.absoluteFill,
  disc: { position: 'absolute', borderRadius: 9999 },
  content: { position: 'absolute' },
  badge: { position: 'absolute', right: 0, bottom: 0, pointerEvents: 'none' },
  crown: { position: 'absolute', left: 0, top: 0, pointerEvents: 'none' },
  shadow: { boxShadow: '0px 16px 20px 0px #00000012' },
});
