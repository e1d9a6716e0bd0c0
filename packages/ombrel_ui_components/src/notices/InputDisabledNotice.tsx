import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

/** Replaces the text field if the user isn't allowed to write. */
export function InputDisabledNotice({ message }: { message: string }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.sheet, { paddingBottom: bottom + 15 }]}>
      <View style={styles.box}>
        <OmbrelText variant="regular14" color={colors.grey[600]} style={styles.text}>
          {message}
        </OmbrelText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    padding: 15,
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
