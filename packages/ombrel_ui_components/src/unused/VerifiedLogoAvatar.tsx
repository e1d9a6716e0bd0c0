import { StyleSheet, View } from 'react-native';
import { VerifiedMark } from '../signs/VerifiedMark';
import { colors } from '../theme/colors';
import { OmbrelAvatar } from '../avatars/OmbrelAvatar';

/** The glowing logo with the verified seal, for the top of the page about verification. */
export function VerifiedLogoAvatar() {
  return (
    <View style={styles.glow}>
      <OmbrelAvatar
        image="assets/images/ombrel_logo.webp"
        size={110}
        contentFit="cover"
        backgroundColor={colors.grey[100]}
      />
      <VerifiedMark size={30} style={styles.seal} />
    </View>
  );
}

const styles = StyleSheet.create({
  seal: { position: 'absolute', right: 0, bottom: 0 },
  glow: { alignSelf: 'center', borderRadius: 55, boxShadow: '0px 2px 30px 0px #007BFF33' },
});
