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
  /** Called for taps on the video that the controls handle. */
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
  const [playback] = useState(() => new VideoPlayback((from) => new SystemPlayer(from), log));
  const player = useSyncExternalStore(playback.subscribe, () => playback.player);
  const [isSeen, setSeen] = useState(false);
  const [isFullWanted, setFull] = useState(false);
  // Hidden while another page is in front: the full-screen view would cover that page.
  const isFull = useIsPageFocused() && isFullWanted;
  const aspectRatio = useSyncExternalStore(playback.subscribe, () => playback.aspectRatio);

  useEffect(() => playback.configure({ source, paused, muted }), [playback, source, paused, muted]);
  // In full screen, this view may be out of the viewport, because the page below is rotated too.
  useEffect(() => playback.setVisible(isSeen || isFull), [playback, isSeen, isFull]);
  const retries = useReloadKey();
  useEffect(() => playback.retry(), [playback, retries]);
  useEffect(() => () => playback.close(), [playback]);

  const isUnmutedAutoplayBlocked = usePlaybackState(
    player,
    (state) => state.isUnmutedAutoplayBlocked === true,
  );
  const tellRefusal = useEffectEvent(() => onAutoplayBlocked?.());
  useEffect(() => {
    if (isUnmutedAutoplayBlocked) tellRefusal();
  }, [isUnmutedAutoplayBlocked]);

  return (
    <OmbrelVisibilityDetector
      threshold={0.5}
      onVisible={() => setSeen(true)}
      onHidden={() => setSeen(false)}
      style={framed ? [styles.frame, { backgroundColor: background }] : { aspectRatio }}
    >
      {player && !isFull && <VideoSurface player={player} fit={fit} />}
      {player && controls && (
        // Stays mounted in full screen, so that the keyboard focus can return to it.
        <View aria-hidden={isFull} style={StyleSheet.absoluteFill}>
          <OmbrelVideoControls
            {...controls}
            playback={playback}
            player={player}
            onFullScreenTap={() => setFull(true)}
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
      {player && isFull && (
        <FullScreen onLeave={() => setFull(false)}>
          <OmbrelFullScreenVideoPage
            playback={playback}
            player={player}
            controls={controls ?? {}}
            onLeave={() => setFull(false)}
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
