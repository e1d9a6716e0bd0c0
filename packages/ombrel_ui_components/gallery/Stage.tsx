import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelText } from '../src/text/OmbrelText';
import { colors } from '../src/theme/colors';

/** Shows the states of a component in the gallery, below a title. */
export function Stage({ title, dark, children }: { title: string; dark?: boolean; children: ReactNode }) {
  return (
    <View style={[styles.stage, dark && styles.dark]}>
      <OmbrelText variant="semiBold12" color={dark ? colors.blueGrey[400] : colors.blueGrey[600]}>
        {title}
      </OmbrelText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { padding: 16, gap: 12, borderBottomWidth: 1, borderColor: colors.blueGrey[400] },
  dark: { backgroundColor: colors.blueGrey[800] },
});
