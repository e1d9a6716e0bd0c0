import { StyleSheet } from 'react-native';
import { OmbrelInfoPanel } from 'ombrel_ui_components/src/notices/OmbrelInfoPanel';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';

/** Shown to users who haven't joined any circle. */
export function NoCirclesEmptyState() {
  const { notPartOfAnyCircles, findOrCreateCommunity } = useStrings();
  return (
    <OmbrelInfoPanel
      image="assets/images/monkey.webp"
      title={notPartOfAnyCircles}
      description={findOrCreateCommunity}
      style={styles.card}
    />
  );
}

const styles = StyleSheet.create({
  card: { margin: 16, borderWidth: 1, borderRadius: 24, borderColor: colors.grey[300] },
});
