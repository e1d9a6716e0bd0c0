import { VideoView } from 'expo-video';
import { StyleSheet } from 'react-native';
import type { SystemPlayer } from './SystemPlayer';
import type { VideoSurfaceProps } from './VideoPlayer';

/** The picture of a video, as large as its box allows. One player shows in one surface at a time. */
export function VideoSurface({ player, fit = 'contain' }: VideoSurfaceProps) {
  const { native } = player as SystemPlayer;
  return (
    <VideoView
      player={native}
      contentFit={fit}
      nativeControls={false}
      style={[StyleSheet.absoluteFill, styles.still]}
    />
  );
}

const styles = StyleSheet.create({ still: { pointerEvents: 'none' } });
