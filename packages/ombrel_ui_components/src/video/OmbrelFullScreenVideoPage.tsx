import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { landscape } from '../full_screen/landscape';
import { OmbrelDragToDismiss } from '../gestures/OmbrelDragToDismiss';
import { OmbrelVideoControls, type VideoControlsOptions } from './OmbrelVideoControls';
import type { VideoPlayback } from './VideoPlayback';
import type { VideoPlayer } from './VideoPlayer';
import { VideoSurface } from './VideoSurface';

type Props = {
  playback: VideoPlayback;
  player: VideoPlayer;
  controls: VideoControlsOptions;
  onLeave: () => void;
  onDoubleTap?: () => void;
  /** Lies over the lower half of the video. */
  overlay?: ReactNode;
  /** What one can do with the post, below the controls. */
  actions?: ReactNode;
};

/** The same video on the whole screen, in landscape; dragged down it goes back to its place. */
export function OmbrelFullScreenVideoPage(props: Props) {
  const { playback, player, controls, onLeave, onDoubleTap, overlay, actions } = props;
  const insets = useSafeAreaInsets();
  const leave = useEffectEvent(onLeave);
  useEffect(() => {
    landscape.enter(() => leave());
    return () => landscape.leave();
  }, []);
  const sides = { paddingLeft: insets.left + 32, paddingRight: insets.right + 32 };
  return (
    <OmbrelDragToDismiss onDismiss={onLeave}>
      <View style={[styles.page, sides, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
        <View style={styles.video}>
          <VideoSurface player={player} />
          <OmbrelVideoControls
            {...controls}
            playback={playback}
            player={player}
            isFullScreen
            onFullScreenTap={onLeave}
            onDoubleTap={onDoubleTap}
          />
        </View>
        {overlay && <View style={styles.overlay}>{overlay}</View>}
        {actions && <View style={styles.actions}>{actions}</View>}
      </View>
    </OmbrelDragToDismiss>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000000' },
  video: { flex: 1 },
  overlay: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '50%', pointerEvents: 'box-none' },
  actions: { paddingHorizontal: 16, paddingBottom: 20 },
});
