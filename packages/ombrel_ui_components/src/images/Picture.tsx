import { Image } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

export type PictureFit = 'cover' | 'contain' | 'fill' | 'none' | 'scale-down';

type Props = {
  /** An address, or a picture of the app. */
  source: string | number;
  /** What it shows, for screen readers. Nothing where it only decorates. */
  label?: string;
  fit?: PictureFit;
  /** Milliseconds in which it appears once it has come. */
  fadeTime?: number;
  /** Points over which its colours spread. */
  blur?: number;
  /** Tells its width by its height. */
  onShape?: (shape: number) => void;
  onShown?: () => void;
  onError?: (error: string) => void;
  style: StyleProp<ImageStyle>;
};

/** The bare picture. */
export function Picture(props: Props) {
  const { source, label = '', fit = 'cover', fadeTime, blur, onShape, onShown, onError, style } = props;
  return (
    <Image
      source={source}
      accessibilityLabel={label}
      contentFit={fit}
      transition={fadeTime}
      blurRadius={blur}
      onLoad={onShape && (({ source: { width, height } }) => onShape(width / height))}
      onDisplay={onShown}
      onError={({ error }) => onError?.(error)}
      style={style}
    />
  );
}
