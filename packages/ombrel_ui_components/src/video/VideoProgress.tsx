import { StyleSheet, View, type DimensionValue } from 'react-native';
import { colors } from '../theme/colors';
import { playedFraction } from './playbackTime';
import type { PlaybackState } from './VideoPlayer';

type Props = { state: PlaybackState; height: number; hasHandle?: boolean };

const HANDLE = 16;
const trackColor = `${colors.blueGrey[500]}7F`;

/** How far a video has played and loaded. */
export function VideoProgress({ state, height, hasHandle = true }: Props) {
  const { isReady, position, duration, buffered } = state;
  const percent = (seconds: number): DimensionValue => `${playedFraction(seconds, duration) * 100}%`;
  return (
    <View style={{ height }}>
      <View style={[styles.bar, styles.track, styles.whole]} />
      {isReady &&
        buffered.map(({ start, end }) => (
          <View
            key={start}
            style={[styles.bar, styles.track, { left: percent(start), width: percent(end - start) }]}
          />
        ))}
      {isReady && <View style={[styles.bar, styles.played, { width: percent(position) }]} />}
      {isReady && hasHandle && (
        <View style={[styles.handle, { left: percent(position), top: (height - HANDLE) / 2 }]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, bottom: 0, borderRadius: 4 },
  whole: { width: '100%' },
  track: { backgroundColor: trackColor },
  played: { backgroundColor: '#FFFFFF' },
  handle: {
    position: 'absolute',
    width: HANDLE,
    height: HANDLE,
    marginLeft: -HANDLE / 2,
    borderRadius: HANDLE / 2,
    backgroundColor: colors.blueGrey[100],
    boxShadow: '0px 1px 2px #00000066',
  },
});
