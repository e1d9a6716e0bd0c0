import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';

/** The small cross at the end of a text field, which clears it. */
export function ClearTextButton({ onClear }: { onClear: () => void }) {
  const { clearLabel } = useUiTexts();
  return (
    // Keeps the focus in the field. Otherwise a phone's keyboard would close and open again.
    <View onPointerDown={(event) => event.preventDefault()} style={styles.container}>
      <OmbrelPressable label={clearLabel} hitSlop={12} onTap={onClear} style={styles.box}>
        <OmbrelImageAsset name="assets/images/close.webp" width={12} color={colors.grey[200]} />
      </OmbrelPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { marginRight: 16 },
  box: {
    width: 20,
    height: 20,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.blueGrey[500],
  },
});
