import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { landscape } from '../full_screen/landscape';
import { OmbrelDragToDismiss } from '../gestures/OmbrelDragToDismiss';
import { colors } from '../theme/colors';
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
  muted?: boolean;
  onMuteTap?: () => void;
  /** Shown on top of the lower half of the video. */
  overlay?: ReactNode;
  /** The post's actions, shown below the controls. */
  actions?: ReactNode;
  /** Shown next to the video, which shrinks for it. In a portrait window it is shown below the video. */
  side?: ReactNode;
};

/** Shows a video in full screen and landscape. Dragging the page down leaves full screen. */
export function OmbrelFullScreenVideoPage(props: Props) {
  const { playback, player, controls, onLeave, onDoubleTap, muted, onMuteTap } = props;
  const { overlay, actions, side } = props;
  const insets = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const sideBox =
    width > height
      ? { top: 0, width: Math.min(width / 2, 420), paddingTop: insets.top }
      : { left: 0, height: height / 2 };
  const leave = useEffectEvent(onLeave);
  useEffect(() => {
    landscape.enter(() => leave());
    return () => landscape.leave();
  }, []);
  const padding = {
    paddingTop: insets.top,
    paddingLeft: insets.left + 32,
    paddingRight: side && sideBox.width ? sideBox.width : insets.right + 32,
    paddingBottom: side && sideBox.height ? sideBox.height : insets.bottom,
  };
  return (
    <>
      <OmbrelDragToDismiss onDismiss={onLeave}>
        <View style={[styles.page, padding]}>
          <View style={styles.video}>
            <VideoSurface player={player} />
            <OmbrelVideoControls
              {...controls}
              bottom={0}
              playback={playback}
              player={player}
              isFullScreen
              onFullScreenTap={onLeave}
              onDoubleTap={onDoubleTap}
              muted={muted}
              onMuteTap={onMuteTap}
            />
          </View>
          {overlay && <View style={styles.overlay}>{overlay}</View>}
          {actions && <View style={styles.actions}>{actions}</View>}
        </View>
      </OmbrelDragToDismiss>
      {side && <View style={[styles.side, sideBox, { paddingRight: insets.right }]}>{side}</View>}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000000' },
  video: { flex: 1 },
  overlay: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '50%', pointerEvents: 'box-none' },
  side: { position: 'absolute', right: 0, bottom: 0, backgroundColor: colors.grey[100] },
  actions: { paddingHorizontal: 16, paddingBottom: 20 },
});
