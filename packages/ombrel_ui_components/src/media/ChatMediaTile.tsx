import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { imageForUrl } from '../images/imageSource';
import { MissingPicture } from '../images/MissingPicture';
import { OmbrelImageView } from '../images/OmbrelImageView';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelVideoView } from '../video/OmbrelVideoView';
import { RevealableMedia } from './RevealableMedia';

type Props = {
  /** A URL, or the path of a local file that is still being sent. */
  url: string;
  /** Such as "video/mp4". */
  fileType: string;
  isBlurred: boolean;
  onReveal: () => void;
  /** Can't be called while the content is blurred. */
  onOpen: () => void;
  onDoubleTap?: () => void;
  onLongPress?: () => void;
};

/** A picture or video in a message. Fills its container. */
export function ChatMediaTile(props: Props) {
  const { url, fileType, isBlurred, onReveal, onOpen, onDoubleTap, onLongPress } = props;
  const { photo, video } = useUiTexts();
  const isVideo = fileType.startsWith('video');
  return (
    <RevealableMedia isBlurred={isBlurred} onReveal={onReveal}>
      {isVideo ? (
        <>
          <OmbrelVideoView source={url} paused muted framed fit="cover" />
          <View style={styles.badge}>
            <OmbrelImageAsset name="assets/images/chat_post_play.webp" width={36} />
          </View>
        </>
      ) : (
        <OmbrelImageView source={imageForUrl(url, { fit: 'cover' })} fallback={<MissingPicture />} />
      )}
      {!isBlurred && (
        <OmbrelPressable
          label={isVideo ? video : photo}
          onTap={onOpen}
          onDoubleTap={onDoubleTap}
          onLongPress={onLongPress}
          style={StyleSheet.absoluteFill}
        />
      )}
    </RevealableMedia>
  );
}

const styles = StyleSheet.create({
  badge: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
