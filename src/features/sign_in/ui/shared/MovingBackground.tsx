import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelAnimation } from 'ombrel_ui_components/src/animations/OmbrelAnimation';

const pageTime = 350;

/** Starts after the page transition, which it would slow down. */
export function MovingBackground() {
  const [isThere, setThere] = useState(false);
  useEffect(() => {
    const pageStands = setTimeout(() => setThere(true), pageTime);
    return () => clearTimeout(pageStands);
  }, []);
  return (
    <View style={[StyleSheet.absoluteFill, styles.moving]}>
      {isThere && <OmbrelAnimation name="onboardingBackground" loop playsAtOnce fit="cover" />}
    </View>
  );
}

const styles = StyleSheet.create({ moving: { overflow: 'hidden', pointerEvents: 'none' } });
