import { VideoView } from 'expo-video';
import { StyleSheet } from 'react-native';
import type { SystemPlayer } from './SystemPlayer';
import type { VideoSurfaceProps } from './VideoPlayer';

/** Shows the picture of a video in the size of its container. A player can be shown in only one surface at a time. */
export function VideoSurface({ player, fit = 'contain' }: VideoSurfaceProps) {
  const { native } = player as SystemPlayer;
  return (
    <VideoView
      player={native}
      contentFit={fit}
      nativeControls={false}
      style={[StyleSheet.absoluteFill, styles.video]}
    />
  );
}

const styles = StyleSheet.create({ video: { pointerEvents: 'none' } });
