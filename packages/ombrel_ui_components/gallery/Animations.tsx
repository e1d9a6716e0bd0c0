'use no memo';

import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelAnimation } from '../src/animations/OmbrelAnimation';
import { OmbrelTextButton } from '../src/buttons/OmbrelTextButton';
import { colors } from '../src/theme/colors';
import { Stage } from './Stage';

export function Animations() {
  const [isAtEnd, setAtEnd] = useState(true);
  const position = isAtEnd ? 'end' : 'start';
  return (
    <ScrollView>
      <Stage title="OmbrelAnimation: check, like">
        <View style={styles.row}>
          <View style={styles.small}>
            <OmbrelAnimation name="check" position={position} lineColor={colors.accent} />
          </View>
          <View style={styles.large}>
            <OmbrelAnimation name="like" position={position} />
          </View>
          <OmbrelTextButton title="play" onTap={() => setAtEnd(!isAtEnd)} />
        </View>
      </Stage>
      <Stage title="OmbrelAnimation: onboarding background, glitter">
        <View style={styles.row}>
          <View style={styles.page}>
            <OmbrelAnimation name="onboardingBackground" loop fit="cover" />
          </View>
          <View style={styles.page}>
            <OmbrelAnimation name="glitter" loop />
          </View>
        </View>
      </Stage>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  small: { width: 60, height: 60 },
  large: { width: 150, height: 150 },
  page: { flex: 1, aspectRatio: 390 / 844, overflow: 'hidden' },
});
