import { useEffect, useEffectEvent, useState, useSyncExternalStore, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { FullScreen } from '../full_screen/FullScreenLayer';
import { useUiLog, useReloadKey, useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';
import { OmbrelVisibilityDetector } from '../visibility/OmbrelVisibilityDetector';
import { useIsPageFocused } from '../visibility/useIsPageFocused';
import { OmbrelFullScreenVideoPage } from './OmbrelFullScreenVideoPage';
import { OmbrelVideoControls, type VideoControlsOptions } from './OmbrelVideoControls';
import { SystemPlayer } from './SystemPlayer';
import { usePlaybackState } from './usePlaybackState';
import { VideoPlayback } from './VideoPlayback';
import { VideoSurface } from './VideoSurface';

type Props = {
  /** A URL or file path. If empty, no video is shown. */
  source: string;
  /** Prevents playback even while the video is visible, for example under a page that covers the feed. */
  paused?: boolean;
  muted?: boolean;
  /** Adds a mute button to the full-screen view. */
  onMuteTap?: () => void;
  /** Called if the browser only allows muted playback. The video then waits until `muted` is set. */
  onAutoplayBlocked?: () => void;
  /** Fills its container, with `background` around the video. Otherwise the height follows the video's aspect ratio. */
  framed?: boolean;
  background?: string;
  /** How the video fills its container. */
  fit?: 'contain' | 'cover';
  /** Replaces the controls' own handling of taps. */
  onTap?: () => void;
  /** Called on each tap on the video, in addition to what the controls do. Only with `controls`. */
  onTouch?: () => void;
  onDoubleTap?: () => void;
  controls?: VideoControlsOptions;
  /** Additional content of the full-screen view: see `OmbrelFullScreenVideoPage`. */
  fullScreenOverlay?: ReactNode;
  fullScreenActions?: ReactNode;
  fullScreenSide?: ReactNode;
};

/** Plays a video while at least half of it is visible. Only one video plays at a time in the whole app. */
export function OmbrelVideoView(props: Props) {
  const { source, paused = false, muted = false, framed = false, background = colors.grey[900] } = props;
  const { onTap, onTouch, onDoubleTap, onMuteTap, fit, onAutoplayBlocked, controls } = props;
  const { fullScreenOverlay, fullScreenActions, fullScreenSide } = props;
  const texts = useUiTexts();
  const log = useUiLog();
  const [playback] = useState(() => new VideoPlayback((url) => new SystemPlayer(url), log));
  const player = useSyncExternalStore(playback.subscribe, () => playback.player);
  const [isVisible, setVisible] = useState(false);
  const [isFullScreenRequested, setFullScreenRequested] = useState(false);
  // Hidden while another page is in front: the full-screen view would cover that page.
  const isFullScreen = useIsPageFocused() && isFullScreenRequested;
  const aspectRatio = useSyncExternalStore(playback.subscribe, () => playback.aspectRatio);

  useEffect(() => playback.configure({ source, paused, muted }), [playback, source, paused, muted]);
  // In full screen, this view may be out of the viewport, because the page below is rotated too.
  useEffect(() => playback.setVisible(isVisible || isFullScreen), [playback, isVisible, isFullScreen]);
  const reloadKey = useReloadKey();
  useEffect(() => playback.retry(), [playback, reloadKey]);
  useEffect(() => () => playback.close(), [playback]);

  const isUnmutedAutoplayBlocked = usePlaybackState(
    player,
    (state) => state.isUnmutedAutoplayBlocked === true,
  );
  const reportAutoplayBlocked = useEffectEvent(() => onAutoplayBlocked?.());
  useEffect(() => {
    if (isUnmutedAutoplayBlocked) reportAutoplayBlocked();
  }, [isUnmutedAutoplayBlocked]);

  return (
    <OmbrelVisibilityDetector
      threshold={0.5}
      onVisible={() => setVisible(true)}
      onHidden={() => setVisible(false)}
      style={framed ? [styles.frame, { backgroundColor: background }] : { aspectRatio }}
    >
      {player && !isFullScreen && <VideoSurface player={player} fit={fit} />}
      {player && controls && (
        // Stays mounted in full screen, so that the keyboard focus can return to it.
        <View aria-hidden={isFullScreen} style={StyleSheet.absoluteFill}>
          <OmbrelVideoControls
            {...controls}
            playback={playback}
            player={player}
            onFullScreenTap={() => setFullScreenRequested(true)}
            onTouch={onTouch}
            onDoubleTap={onDoubleTap}
          />
        </View>
      )}
      {(onTap || (onDoubleTap && !controls)) && (
        <OmbrelPressable
          label={texts.videoLabel}
          onTap={onTap}
          onDoubleTap={onDoubleTap}
          style={StyleSheet.absoluteFill}
          pressedStyle={null}
        />
      )}
      {player && isFullScreen && (
        <FullScreen onLeave={() => setFullScreenRequested(false)}>
          <OmbrelFullScreenVideoPage
            playback={playback}
            player={player}
            controls={controls ?? {}}
            onLeave={() => setFullScreenRequested(false)}
            onDoubleTap={onDoubleTap}
            muted={muted}
            onMuteTap={onMuteTap}
            overlay={fullScreenOverlay}
            actions={fullScreenActions}
            side={fullScreenSide}
          />
        </FullScreen>
      )}
    </OmbrelVisibilityDetector>
  );
}

const styles = StyleSheet.create({ frame: { width: '100%', height: '100%' } });
