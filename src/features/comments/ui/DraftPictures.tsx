import { StyleSheet, View } from 'react-native';
import { PickedPicture } from '../../media/ui/shared/PickedPicture';
import type { DraftPicture } from '../domain/DraftPictureStorage';

interface Props {
  pictures: readonly Pick<DraftPicture, 'uri'>[];
  onRemove: (uri: string) => void;
}

/** The pictures or the GIF of an unsent comment. */
export function DraftPictures({ pictures, onRemove }: Props) {
  if (pictures.length === 0) return null;
  return (
    <View style={styles.row}>
      {pictures.map(({ uri }) => (
        <PickedPicture key={uri} uri={uri} onRemove={() => onRemove(uri)} style={styles.picture} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, height: 140, marginTop: 8, paddingRight: 12, paddingLeft: 54 },
  picture: { flex: 1, maxWidth: 140 },
});
