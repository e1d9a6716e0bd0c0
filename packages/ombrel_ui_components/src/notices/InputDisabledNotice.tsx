import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = {
  message?: string;
  /** What would change that, such as a button to join. */
  children?: ReactNode;
};

/** Takes the place of the field to write in where one may not write. */
export function InputDisabledNotice({ message, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.sheet, { paddingBottom: bottom + 15 }]}>
      {message !== undefined && (
        <View style={styles.box}>
          <OmbrelText variant="regular14" color={colors.grey[600]} style={styles.text}>
            {message}
          </OmbrelText>
        </View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    padding: 15,
    gap: 12,
    borderTopLeftRadius: 40,
    borderTopRightRadius: 40,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: colors.grey[300],
    backgroundColor: colors.grey[100],
  },
  box: { padding: 16, borderRadius: 40, backgroundColor: colors.blueGrey[300] },
  text: { textAlign: 'center' },
});
