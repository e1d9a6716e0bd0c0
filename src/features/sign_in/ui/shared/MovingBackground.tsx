import { StyleSheet, View } from 'react-native';
import { OmbrelAnimation } from 'ombrel_ui_components/src/animations/OmbrelAnimation';

/** The moving colors behind the sign-in, sign-up and about pages. */
export function MovingBackground() {
  return (
    <View style={[StyleSheet.absoluteFill, styles.moving]}>
      <OmbrelAnimation name="onboardingBackground" loop autoPlay fit="cover" />
    </View>
  );
}

const styles = StyleSheet.create({ moving: { overflow: 'hidden', pointerEvents: 'none' } });
