import type { ReactNode } from 'react';
import { StyleSheet, type ImageStyle, type StyleProp } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { PlainView } from '../layout/PlainView';
import { OmbrelText } from '../text/OmbrelText';
import type { OmbrelImageSource } from './imageSource';
import { LoadedImage } from './LoadedImage';
import { localFileOf } from './localFiles';
import { Picture } from './Picture';

type Props = {
  source: OmbrelImageSource;
  /** Shown while the picture loads, or permanently if there is none. */
  placeholder?: ReactNode;
  /** Shown if the picture can't be loaded. Defaults to the placeholder. */
  fallback?: ReactNode;
  /** Describes the picture to screen readers. Omit it for a decorative picture. */
  label?: string;
  /** Called with the width divided by the height when a picture has loaded from a URL or file. */
  onAspectRatio?: (aspectRatio: number) => void;
  style?: StyleProp<ImageStyle>;
};

/** Shows any kind of image: from the web, the app or the phone, or an emoji. */
export function OmbrelImageView(props: Props) {
  const { source, placeholder, fallback = placeholder, label = '', onAspectRatio, style } = props;
  if (source.type === 'emoji') {
    if (source.text === '') return placeholder;
    return (
      <PlainView style={[styles.emoji, style]}>
        <OmbrelText variant="bold19" style={source.style}>
          {source.text}
        </OmbrelText>
      </PlainView>
    );
  }
  if (source.type === 'memory') {
    return <Picture source={dataUri(source.bytes)} label={label} style={[styles.memory, style]} />;
  }
  const { width = '100%', height = '100%', fit = 'cover' } = source;
  const boxStyle = [{ width, height }, style];
  if (source.type === 'asset') {
    return <OmbrelImageAsset name={source.name} color={source.color} fit={fit} style={boxStyle} />;
  }
  const uri = source.type === 'url' ? source.url : source.uri;
  const localFile = localFileOf(uri);
  const localPicture = localFile !== undefined && (
    <>
      {/* Stays visible if the file was deleted. */}
      {placeholder}
      <Picture source={localFile} fit={fit} onAspectRatio={onAspectRatio} style={styles.localPicture} />
    </>
  );
  return (
    <PlainView style={[styles.clip, boxStyle]}>
      <LoadedImage
        key={uri}
        {...{ uri, label, fit, fallback, onAspectRatio }}
        placeholder={localPicture || placeholder}
      />
    </PlainView>
  );
}

/** `image/png` works for all formats, because decoders detect the format from the bytes. */
function dataUri(bytes: Uint8Array): string {
  return `data:image/png;base64,${btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''))}`;
}

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  emoji: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  memory: { width: 40, height: 40 },
  localPicture: { position: 'absolute', width: '100%', height: '100%' },
});
