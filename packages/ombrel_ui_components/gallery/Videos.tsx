'use no memo';

import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelVideoView } from '../src/video/OmbrelVideoView';
import { OmbrelVolumeToggle } from '../src/video/OmbrelVolumeToggle';
import { PlayPauseButton } from '../src/video/PlayPauseButton';
import { VideoProgress } from '../src/video/VideoProgress';
import { initialPlaybackState } from '../src/video/VideoPlayer';
import { VideoStateIcon } from '../src/video/VideoStateIcon';
import { bundledFileUrl } from './photo';
import { Stage } from './Stage';

const nothing = () => {};
const film = bundledFileUrl(require('../assets/welcome_conversations.mp4'));
const playing = { ...initialPlaybackState, isReady: true, duration: 60, buffered: [{ start: 0, end: 40 }] };

export function Videos() {
  const [muted, setMuted] = useState(true);
  const [taps, setTaps] = useState(0);
  return (
    <ScrollView>
      <Stage title="OmbrelVideoView with its controls">
        <OmbrelVideoView source={film} muted={muted} controls={{}} />
      </Stage>
      <Stage title="Framed, with OmbrelVolumeToggle: a tap on the video brings it back">
        <View style={styles.frame}>
          <OmbrelVideoView source={film} framed muted={muted} onTap={() => setTaps(taps + 1)} />
          <View style={styles.corner}>
            <OmbrelVolumeToggle muted={muted} showTrigger={taps} onTap={() => setMuted(!muted)} />
          </View>
        </View>
      </Stage>
      <Stage title="Without a video, and one that can’t be played">
        <View style={styles.row}>
          <View style={styles.small}>
            <OmbrelVideoView source="" framed />
          </View>
          <View style={styles.small}>
            <OmbrelVideoView source="/missing.mp4" framed controls={{}} />
          </View>
        </View>
      </Stage>
      <Stage title="VideoProgress" dark>
        <VideoProgress state={initialPlaybackState} height={4} />
        <VideoProgress state={{ ...playing, position: 20 }} height={4} />
        <VideoProgress state={{ ...playing, position: 20 }} height={8} />
        <VideoProgress state={{ ...playing, position: 70 }} height={4} hasHandle={false} />
      </Stage>
      <Stage title="PlayPauseButton, VideoStateIcon" dark>
        <View style={styles.row}>
          <PlayPauseSwitch />
          <PlayPauseButton isPlaying={false} ended onTap={nothing} />
          <VideoStateIcon on={false} onTap={nothing} />
          <VideoStateIcon on onTap={nothing} />
        </View>
      </Stage>
    </ScrollView>
  );
}

function PlayPauseSwitch() {
  const [isPlaying, setPlaying] = useState(false);
  return <PlayPauseButton isPlaying={isPlaying} onTap={() => setPlaying(!isPlaying)} />;
}

const styles = StyleSheet.create({
  frame: { height: 240 },
  corner: { position: 'absolute', right: 16, bottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  small: { flex: 1, height: 120 },
});
