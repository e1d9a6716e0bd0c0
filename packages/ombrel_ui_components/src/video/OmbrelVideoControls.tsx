import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelButton } from '../buttons/OmbrelButton';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { GradientShade } from '../images/GradientShade';
import { useUiTexts } from '../OmbrelUiProvider';
import { centeredText } from '../text/centeredText';
import { OmbrelText } from '../text/OmbrelText';
import { OmbrelVideoSeekBar } from './OmbrelVideoSeekBar';
import { PlayPauseButton } from './PlayPauseButton';
import { formatPlaybackTime } from './playbackTime';
import { usePlaybackState } from './usePlaybackState';
import { VideoStateIcon } from './VideoStateIcon';
import { soundIcon } from './OmbrelVolumeToggle';
import { RETRY_AFTER, type VideoPlayback } from './VideoPlayback';
import type { VideoPlayer } from './VideoPlayer';

export type VideoControlsOptions = {
  /** The seek bar, and the current position as text. */
  seekBar?: boolean;
  position?: boolean;
  fullScreen?: boolean;
  /** Distance of the bar from the lower edge, if something else is shown there. */
  bottom?: number;
};

type Props = VideoControlsOptions & {
  playback: VideoPlayback;
  player: VideoPlayer;
  isFullScreen?: boolean;
  onFullScreenTap?: () => void;
  muted?: boolean;
  /** Adds a mute button. */
  onMuteTap?: () => void;
  /** Called on each tap on the video, in addition to what the controls do. */
  onTouch?: () => void;
  onDoubleTap?: () => void;
};

const HIDE_AFTER = 3000;

/** Controls on top of a video. They hide three seconds after the video has started or was last touched. */
export function OmbrelVideoControls(props: Props) {
  const { playback, player, seekBar = true, position = true, fullScreen = true, bottom = 0 } = props;
  const { isFullScreen = false, onFullScreenTap, muted = false, onMuteTap, onTouch, onDoubleTap } = props;
  const texts = useUiTexts();
  const hasError = usePlaybackState(player, ({ error }) => error !== undefined);
  const isPlaying = usePlaybackState(player, (state) => state.isPlaying);
  const isAtEnd = usePlaybackState(player, (state) => state.isReady && state.position >= state.duration);
  const [isShown, setShown] = useState(true);
  const [isDragging, setDragging] = useState(false);
  const [touches, setTouches] = useState(0);

  useEffect(() => {
    if (!isShown || !isPlaying || isDragging) return undefined;
    const timer = setTimeout(() => setShown(false), HIDE_AFTER);
    return () => clearTimeout(timer);
  }, [isShown, isPlaying, isDragging, touches]);

  const showControls = () => {
    setShown(true);
    setTouches((before) => before + 1);
  };
  const playOrPause = () => {
    showControls();
    if (isPlaying) return playback.pause();
    if (isAtEnd) player.seekTo(0);
    playback.play();
  };
  const onVideoTap = () => {
    onTouch?.();
    if (!isShown) return playOrPause();
    if (!isPlaying) playback.play();
    else if (touches === 0) return showControls();
    setShown(false);
  };

  if (hasError) return <PlaybackError onRetry={() => playback.retry()} />;
  return (
    <View style={StyleSheet.absoluteFill}>
      <OmbrelPressable
        pointerOnly
        onTap={onVideoTap}
        onDoubleTap={onDoubleTap}
        style={StyleSheet.absoluteFill}
        pressedStyle={null}
      />
      <View onFocus={showControls} style={[StyleSheet.absoluteFill, styles.centered, styles.passesTouches]}>
        <PlayPauseButton
          isPlaying={isPlaying}
          ended={isAtEnd}
          visible={isShown && !isDragging}
          onTap={playOrPause}
        />
      </View>
      <AnimatedView
        onFocus={showControls}
        style={[
          styles.bar,
          isFullScreen && styles.fullScreenBar,
          { bottom, opacity: isShown ? 1 : 0 },
          !isShown && styles.hiddenBar,
        ]}
      >
        <GradientShade look="title" style={styles.shade} />
        <View style={styles.row}>
          {position && <Position player={player} />}
          {onMuteTap && (
            <OmbrelPressable
              label={muted ? texts.unmute : texts.mute}
              hitSlop={10}
              onTap={() => {
                showControls();
                onMuteTap();
              }}
            >
              <OmbrelImageAsset name={soundIcon(muted)} width={22} color="#FFFFFF" />
            </OmbrelPressable>
          )}
          {fullScreen && onFullScreenTap && (
            <VideoStateIcon on={isFullScreen} hidden={!isShown} onTap={onFullScreenTap} />
          )}
        </View>
        {seekBar && (
          <OmbrelVideoSeekBar
            player={player}
            emphasized={isDragging}
            onDragStart={() => setDragging(true)}
            onDragEnd={() => {
              setDragging(false);
              playback.play();
            }}
          />
        )}
      </AnimatedView>
    </View>
  );
}

/** The error notice of a video that can't be played. Shown only if the automatic retry has failed as well. */
function PlaybackError({ onRetry }: { onRetry: () => void }) {
  const { somethingWentWrong, tryAgain } = useUiTexts();
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setShown, 2 * RETRY_AFTER, true);
    return () => clearTimeout(timer);
  }, []);
  if (!isShown) return null;
  return (
    <View style={[StyleSheet.absoluteFill, styles.centered, styles.error]}>
      <OmbrelImageAsset name="assets/images/warning_filled.webp" width={42} color="#FFFFFF" />
      <OmbrelText variant="medium14" color="#FFFFFF" style={centeredText}>
        {somethingWentWrong}
      </OmbrelText>
      <OmbrelButton title={tryAgain} style="outlined" contentColor="#FFFFFF" onTap={onRetry} />
    </View>
  );
}

function Position({ player }: { player: VideoPlayer }) {
  const position = usePlaybackState(player, (state) => formatPlaybackTime(state.position));
  const duration = usePlaybackState(player, (state) => formatPlaybackTime(state.duration));
  return (
    <OmbrelText variant="bold14" color="#FFFFFF" style={styles.position}>
      {position}{' '}
      <OmbrelText variant="regular14" color="#FFFFFFBF">
        / {duration}
      </OmbrelText>
    </OmbrelText>
  );
}

const styles = StyleSheet.create({
  centered: { alignItems: 'center', justifyContent: 'center' },
  error: { padding: 16, gap: 12, backgroundColor: '#00000099' },
  passesTouches: { pointerEvents: 'box-none' },
  hiddenBar: { pointerEvents: 'none' },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 16,
    pointerEvents: 'box-none',
    ...transition('opacity', 300),
  },
  fullScreenBar: { paddingRight: '14%', paddingBottom: 20 },
  row: { height: 28, flexDirection: 'row', alignItems: 'center', gap: 24, pointerEvents: 'box-none' },
  position: { flex: 1, fontSize: 14 },
  shade: { top: -48 },
});
