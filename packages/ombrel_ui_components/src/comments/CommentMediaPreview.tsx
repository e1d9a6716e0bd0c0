import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { imageForUrl } from '../images/imageSource';
import { MissingPicture } from '../images/MissingPicture';
import { OmbrelImageView } from '../images/OmbrelImageView';
import type { Comment } from './commentShapes';
import { findGifLink } from './gifLink';

type Props = {
  comment: Pick<Comment, 'text' | 'attachments' | 'deleted'>;
  /** Describes each picture to screen readers. */
  label?: string;
};

const gap = 4;
const defaultHeight = 180;
const maxHeight = 300;

/** Aspect ratios of pictures that were shown before, so that a list doesn't jump when it mounts them again. */
const knownAspectRatios = new Map<string, number>();

/** Shows the GIF in a comment's text, or else its first two pictures side by side. */
export function CommentMediaPreview({ comment: { text, attachments, deleted }, label }: Props) {
  const [width, setWidth] = useState(0);
  const [aspectRatios, setAspectRatios] = useState<Readonly<Record<string, number>>>({});
  const gif = findGifLink(text);
  const urls = gif ? [gif] : attachments.slice(0, 2).map(({ url }) => url);
  if (deleted || urls.length === 0) return null;
  const pictureWidth = (width - gap * (urls.length - 1)) / urls.length;
  const heights = urls.map((url) => {
    const aspectRatio = aspectRatios[url] ?? knownAspectRatios.get(url);
    return aspectRatio && width > 0 ? pictureWidth / aspectRatio : defaultHeight;
  });
  const height = Math.min(maxHeight, Math.max(...heights));
  return (
    <View style={styles.row} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {urls.map((url) => (
        <PlainView key={url} style={[styles.picture, { height }]}>
          <OmbrelImageView
            source={imageForUrl(url, { fit: 'contain' })}
            label={label}
            fallback={<MissingPicture />}
            onAspectRatio={(aspectRatio) => {
              knownAspectRatios.set(url, aspectRatio);
              setAspectRatios((others) => ({ ...others, [url]: aspectRatio }));
            }}
          />
        </PlainView>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap, borderRadius: 10, overflow: 'hidden' },
  picture: { flex: 1, backgroundColor: '#000000' },
});
