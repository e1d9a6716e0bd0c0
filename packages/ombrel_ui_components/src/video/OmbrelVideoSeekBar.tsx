import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { adjustableProps } from '../focus/adjustableProps';
import { HorizontalDrag } from '../gestures/HorizontalDrag';
import { useUiTexts } from '../OmbrelUiProvider';
import { formatPlaybackTime } from './playbackTime';
import { usePlaybackState } from './usePlaybackState';
import type { VideoPlayer } from './VideoPlayer';
import { VideoProgress } from './VideoProgress';

type Props = {
  player: VideoPlayer;
  onDragStart?: () => void;
  onDragEnd?: () => void;
  /** Makes the bar twice as thick. */
  emphasized?: boolean;
};

/** How many seconds an arrow key seeks. */
const STEP = 5;

/** Shows a video's position, and seeks to where the bar is tapped or dragged. */
export function OmbrelVideoSeekBar({ player, onDragStart, onDragEnd, emphasized = false }: Props) {
  const texts = useUiTexts();
  const state = usePlaybackState(player, (all) => all);
  const [width, setWidth] = useState(0);
  const { position, duration, isReady } = state;
  const seek = (seconds: number) => {
    if (isReady && duration > 0) player.seekTo(Math.min(Math.max(seconds, 0), duration));
  };
  const seekToPoint = (x: number) => {
    if (width > 0) seek((x / width) * duration);
  };

  return (
    <HorizontalDrag onPoint={seekToPoint} onDragStart={onDragStart} onDragEnd={onDragEnd}>
      <View
        aria-label={texts.videoPositionLabel}
        aria-valuemin={0}
        aria-valuemax={Math.round(duration)}
        aria-valuenow={Math.round(position)}
        aria-valuetext={formatPlaybackTime(position)}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        {...adjustableProps('bar', (direction) => seek(position + direction * STEP))}
        style={styles.touchArea}
      >
        <VideoProgress state={state} height={emphasized ? 8 : 4} />
      </View>
    </HorizontalDrag>
  );
}

const styles = StyleSheet.create({ touchArea: { height: 24, justifyContent: 'center' } });
