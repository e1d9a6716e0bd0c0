import { useState, type ComponentProps } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { OmbrelVideoView } from 'ombrel_ui_components/src/video/OmbrelVideoView';
import { OmbrelVolumeToggle } from 'ombrel_ui_components/src/video/OmbrelVolumeToggle';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import type { VideoPostContent } from '../../domain/post';
import { VideoMuteStore } from '../../domain/VideoMuteStore';

type Props = Pick<
  ComponentProps<typeof OmbrelVideoView>,
  'fit' | 'onTap' | 'onDoubleTap' | 'controls' | 'fullScreenActions' | 'fullScreenSide'
> & {
  video: VideoPostContent;
  /** The position of the mute button. */
  muteButton?: Pick<ViewStyle, 'top' | 'right' | 'bottom'>;
};

/** Plays a video above its thumbnail while in view. Without `onTap` and `controls`, a tap shows the mute button. */
export function PostVideo({ video, muteButton = defaultMuteButtonPosition, onTap, ...rest }: Props) {
  const muteStore = locate(VideoMuteStore);
  const muted = useStore(muteStore);
  const [tappedAt, setTappedAt] = useState(0);
  const toggleSound = () => muteStore.publish(!muteStore.value);
  const showMuteButton = () => setTappedAt(Date.now());
  return (
    <View style={StyleSheet.absoluteFill}>
      <OmbrelImageView source={imageForUrl(video.thumbnailUrl, { fit: rest.fit })} />
      <View style={StyleSheet.absoluteFill}>
        <OmbrelVideoView
          {...rest}
          source={video.url}
          muted={muted}
          onMuteTap={toggleSound}
          onAutoplayBlocked={() => muteStore.publish(true)}
          framed
          background="transparent"
          onTap={onTap ?? (rest.controls ? undefined : showMuteButton)}
          onTouch={showMuteButton}
        />
      </View>
      <View style={[styles.muteButton, muteButton]}>
        <OmbrelVolumeToggle
          muted={muted}
          showTrigger={tappedAt}
          alwaysVisible={onTap !== undefined}
          onTap={toggleSound}
        />
      </View>
    </View>
  );
}

const defaultMuteButtonPosition = { right: 12, bottom: 12 };

const styles = StyleSheet.create({ muteButton: { position: 'absolute' } });
