import { Image } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

export type PictureFit = 'cover' | 'contain' | 'fill' | 'none' | 'scale-down';

type Props = {
  /** A URL, or a picture that is bundled with the app. */
  source: string | number;
  /** Describes the picture to screen readers. Omit it for a decorative picture. */
  label?: string;
  fit?: PictureFit;
  /** Duration of the fade-in after loading, in milliseconds. */
  fadeTime?: number;
  /** Blur radius in points. */
  blur?: number;
  /** Called with the width divided by the height. */
  onAspectRatio?: (aspectRatio: number) => void;
  onShown?: () => void;
  onError?: (error: string) => void;
  style: StyleProp<ImageStyle>;
};

/** A picture without placeholder, fallback or retry. */
export function Picture(props: Props) {
  const { source, label = '', fit = 'cover', fadeTime, blur, onAspectRatio, onShown, onError, style } = props;
  return (
    <Image
      source={source}
      accessibilityLabel={label}
      contentFit={fit}
      transition={fadeTime}
      blurRadius={blur}
      onLoad={onAspectRatio && (({ source: { width, height } }) => onAspectRatio(width / height))}
      onDisplay={onShown}
      onError={({ error }) => onError?.(error)}
      style={style}
    />
  );
}
