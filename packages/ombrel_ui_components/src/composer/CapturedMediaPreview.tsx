import { StyleSheet, View } from 'react-native';
import { OmbrelIconButton } from '../buttons/OmbrelIconButton';
import { imageForUrl } from '../images/imageSource';
import { OmbrelImageView } from '../images/OmbrelImageView';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelVideoView } from '../video/OmbrelVideoView';

type Props = { kind: 'IMAGE' | 'VIDEO'; uri: string; onReplace: () => void };

/** The picture or video that the user is about to post. Videos are muted. Fills its container. */
export function CapturedMediaPreview({ kind, uri, onReplace }: Props) {
  const { photo, chooseAnotherLabel } = useUiTexts();
  return (
    <View style={styles.frame}>
      {kind === 'IMAGE' ? (
        <OmbrelImageView source={imageForUrl(uri, { fit: 'cover' })} label={photo} />
      ) : (
        <OmbrelVideoView source={uri} framed fit="cover" muted />
      )}
      <View style={styles.button}>
        <OmbrelIconButton
          label={chooseAnotherLabel}
          style="blurred"
          asset="assets/images/switch_camera.webp"
          onTap={onReplace}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, borderRadius: 24, overflow: 'hidden' },
  button: { position: 'absolute', right: 12, bottom: 10 },
});
