import { StyleSheet } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { imageForUrl } from '../images/imageSource';
import { OmbrelImageView } from '../images/OmbrelImageView';
import type { Comment } from './commentShapes';
import { findGifLink } from './gifLink';

type Props = { comment: Pick<Comment, 'text' | 'attachments' | 'deleted'> };

/** The GIF in a comment's text, else its first two pictures side by side. */
export function CommentMediaPreview({ comment: { text, attachments, deleted } }: Props) {
  const gif = findGifLink(text);
  const urls = gif ? [gif] : attachments.slice(0, 2).map(({ url }) => url);
  if (deleted || urls.length === 0) return null;
  return (
    <PlainView style={styles.row}>
      {urls.map((url) => (
        <PlainView key={url} style={styles.picture}>
          <OmbrelImageView source={imageForUrl(url, { fit: 'contain' })} />
        </PlainView>
      ))}
    </PlainView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4, borderRadius: 10, overflow: 'hidden' },
  picture: { flex: 1, height: 180, backgroundColor: '#000000' },
});
