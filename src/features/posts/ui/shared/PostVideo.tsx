import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { OmbrelVideoView } from 'ombrel_ui_components/src/video/OmbrelVideoView';
import { OmbrelVolumeToggle } from 'ombrel_ui_components/src/video/OmbrelVolumeToggle';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import type { VideoPostContent } from '../../domain/post';
import { VideoMuteStore } from '../../domain/VideoMuteStore';

export type PostVideoProps = {
  video: VideoPostContent;
  fit: 'cover' | 'contain';
  onTap?: () => void;
  onDoubleTap?: () => void;
  /** Where the mute button stands. */
  muteButton?: Pick<ViewStyle, 'top' | 'right' | 'bottom'>;
};

/** Plays while it is in view, over its thumbnail. Where a tap on it does nothing else, that brings the mute button. */
export function PostVideo({ video, fit, onTap, onDoubleTap, muteButton = corner }: PostVideoProps) {
  const muteStore = locate(VideoMuteStore);
  const muted = useStore(muteStore);
  const [tappedAt, setTappedAt] = useState(0);
  return (
    <View style={StyleSheet.absoluteFill}>
      <OmbrelImageView source={imageForUrl(video.thumbnailUrl, { fit })} />
      <View style={StyleSheet.absoluteFill}>
        <OmbrelVideoView
          source={video.url}
          muted={muted}
          onSoundRefused={() => muteStore.publish(true)}
          framed
          fit={fit}
          background="transparent"
          onTap={onTap ?? (() => setTappedAt(Date.now()))}
          onDoubleTap={onDoubleTap}
        />
      </View>
      <View style={[styles.muteButton, muteButton]}>
        <OmbrelVolumeToggle
          muted={muted}
          shownAt={tappedAt}
          stays={onTap !== undefined}
          onTap={() => muteStore.publish(!muteStore.value)}
        />
      </View>
    </View>
  );
}

const corner = { right: 12, bottom: 12 };

const styles = StyleSheet.create({ muteButton: { position: 'absolute' } });
