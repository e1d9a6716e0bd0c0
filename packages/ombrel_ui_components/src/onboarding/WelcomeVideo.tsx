import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

const source = require('../../assets/welcome_conversations.mp4') as number;

/** A short, silent video of friends planning an evening. Plays in a loop. */
export default function WelcomeVideo({ isShown }: { isShown: boolean }) {
  const player = useVideoPlayer(source, (created) => {
    created.loop = true;
    created.muted = true;
  });
  useEffect(() => {
    if (isShown) player.play();
    else player.pause();
  }, [isShown, player]);
  return <VideoView player={player} nativeControls={false} playsInline style={styles.video} />;
}

const styles = StyleSheet.create({
  video: { width: '100%', aspectRatio: 1, borderRadius: 20, overflow: 'hidden' },
});
