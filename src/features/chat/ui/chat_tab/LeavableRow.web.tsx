import { StyleSheet, View } from 'react-native';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { LeavableRow as OnPhones } from './LeavableRow';

/**
 * In browsers, a button opens the options instead of a swipe: a mouse can't swipe, and a touch swipe switches the
 * section.
 */
export const LeavableRow: typeof OnPhones = ({ onOptions, children }) => {
  const { moreOptionsLabel } = useStrings();
  return (
    <View style={styles.row}>
      <View style={styles.content}>{children}</View>
      <OmbrelIconButton
        label={moreOptionsLabel}
        style="minimal"
        asset="assets/images/options.webp"
        iconSize={20}
        iconColor={colors.blueGrey[500]}
        onTap={onOptions}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 12 },
  content: { flex: 1 },
});
