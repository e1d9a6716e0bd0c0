import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { OmbrelVideoView } from 'ombrel_ui_components/src/video/OmbrelVideoView';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import type { Post } from '../../domain/post';
import { VideoMuteStore } from '../../domain/VideoMuteStore';

type Props = {
  post: Post;
  fit: 'cover' | 'contain';
  onTap?: () => void;
  onDoubleTap: () => void;
};

/** The picture or video of a post. */
export function PostMedia({ post: { content }, fit, onTap, onDoubleTap }: Props) {
  const texts = useStrings();
  const muted = useStore(locate(VideoMuteStore));
  if (content.type === 'VIDEO') {
    return (
      <View style={styles.fill}>
        <OmbrelImageView source={imageForUrl(content.thumbnailUrl, { fit: 'contain' })} />
        <View style={styles.fill}>
          <OmbrelVideoView
            source={content.url}
            muted={muted}
            framed
            background="transparent"
            onTap={onTap}
            onDoubleTap={onDoubleTap}
          />
        </View>
      </View>
    );
  }
  if (content.type !== 'IMAGE') return null;
  return (
    <OmbrelPressable
      label={texts.pictureLabel}
      onTap={onTap}
      onDoubleTap={onDoubleTap}
      pressedStyle={null}
      style={styles.fill}
    >
      <OmbrelImageView source={imageForUrl(content.url, { fit })} />
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({ fill: StyleSheet.absoluteFill });
