import { useEffect, useEffectEvent, useState, useSyncExternalStore, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { FullScreen } from '../full_screen/FullScreenLayer';
import { useUiLog, useUiRetries, useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';
import { OmbrelVisibilityDetector } from '../visibility/OmbrelVisibilityDetector';
import { useIsInFront } from '../visibility/useIsInFront';
import { OmbrelFullScreenVideoPage } from './OmbrelFullScreenVideoPage';
import { OmbrelVideoControls, type VideoControlsOptions } from './OmbrelVideoControls';
import { SystemPlayer } from './SystemPlayer';
import { usePlaybackState } from './usePlaybackState';
import { VideoPlayback } from './VideoPlayback';
import { VideoSurface } from './VideoSurface';

type Props = {
  /** A web address or the path of a file. Without one the box stays empty. */
  source: string;
  /** Doesn't play even in sight, as under a page that covers the feed. */
  paused?: boolean;
  muted?: boolean;
  /** The button for the sound on the whole screen. */
  onMuteTap?: () => void;
  /** The browser plays it only when it is muted. Whoever doesn't mute it then leaves it standing. */
  onSoundRefused?: () => void;
  /** Fills the box it is given, with `background` around the video. Otherwise it is as high as the video needs. */
  framed?: boolean;
  background?: string;
  /** How it fills that box. */
  fit?: 'contain' | 'cover';
  /** Takes the place of the controls' own taps. */
  onTap?: () => void;
  /** Tells of a tap that the controls take. */
  onTouch?: () => void;
  onDoubleTap?: () => void;
  controls?: VideoControlsOptions;
  /** What the full screen shows besides: see `OmbrelFullScreenVideoPage`. */
  fullScreenOverlay?: ReactNode;
  fullScreenActions?: ReactNode;
  fullScreenSide?: ReactNode;
};

/** Plays a video as long as at least half of it is on the screen. In the whole app only one plays at a time. */
export function OmbrelVideoView(props: Props) {
  const { source, paused = false, muted = false, framed = false, background = colors.grey[900] } = props;
  const { onTap, onTouch, onDoubleTap, onMuteTap, fit, onSoundRefused, controls } = props;
  const { fullScreenOverlay, fullScreenActions, fullScreenSide } = props;
  const texts = useUiTexts();
  const log = useUiLog();
  const [playback] = useState(() => new VideoPlayback((from) => new SystemPlayer(from), log));
  const player = useSyncExternalStore(playback.subscribe, () => playback.player);
  const [isSeen, setSeen] = useState(false);
  const [isFullWanted, setFull] = useState(false);
  // A page that opens from there would open below it.
  const isFull = useIsInFront() && isFullWanted;
  const aspectRatio = useSyncExternalStore(playback.subscribe, () => playback.aspectRatio);

  useEffect(() => playback.configure({ source, paused, muted }), [playback, source, paused, muted]);
  // The page below a full screen may be turned, and so moved out of sight.
  useEffect(() => playback.setVisible(isSeen || isFull), [playback, isSeen, isFull]);
  const retries = useUiRetries();
  useEffect(() => playback.retry(), [playback, retries]);
  useEffect(() => () => playback.close(), [playback]);

  const isSoundRefused = usePlaybackState(player, (state) => state.isSoundRefused === true);
  const tellRefusal = useEffectEvent(() => onSoundRefused?.());
  useEffect(() => {
    if (isSoundRefused) tellRefusal();
  }, [isSoundRefused]);

  return (
    <OmbrelVisibilityDetector
      threshold={0.5}
      onVisible={() => setSeen(true)}
      onHidden={() => setSeen(false)}
      style={framed ? [styles.frame, { backgroundColor: background }] : { aspectRatio }}
    >
      {player && !isFull && <VideoSurface player={player} fit={fit} />}
      {player && controls && (
        // Below a full screen they stay, for the keyboard's focus to come back to.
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
