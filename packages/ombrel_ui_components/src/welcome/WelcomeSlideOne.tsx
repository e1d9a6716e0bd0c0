import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';

/** Both pictures shrink together if there is little height. */
export function WelcomeSlideOne() {
  return (
    <View style={styles.column}>
      <OmbrelImageAsset name="assets/images/welcome_slide_1_top.webp" style={styles.picture} />
      <OmbrelImageAsset name="assets/images/welcome_slide_1_main.webp" style={styles.picture} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flexShrink: 1, alignItems: 'center', gap: 10 },
  picture: { flexShrink: 1 },
});
