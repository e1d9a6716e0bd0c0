import { StyleSheet, View } from 'react-native';
import { rainbowImage } from './rainbow';
import {
  OmbrelImageOrEmojiAvatar,
  type OmbrelImageOrEmojiAvatarProps,
} from '../avatars/OmbrelImageOrEmojiAvatar';

/** A circle's avatar in a thin rainbow ring. */
export function RainbowRingAvatar({
  ringWidth = 2,
  ...avatar
}: OmbrelImageOrEmojiAvatarProps & { ringWidth?: number }) {
  return (
    <View style={[styles.ring, { padding: ringWidth }]}>
      <OmbrelImageOrEmojiAvatar {...avatar} />
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {
    alignSelf: 'flex-start',
    borderRadius: 9999,
    backgroundImage: rainbowImage(0.1, 0.3, 0.45, 0.6, 0.75, 1),
  },
});
