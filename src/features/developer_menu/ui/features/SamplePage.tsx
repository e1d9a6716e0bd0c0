import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';

/** A page with a button that tries out one feature. */
export function SamplePage({ title, action, onTap }: { title: string; action: string; onTap: () => void }) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top + 32, paddingBottom: bottom + 32 }]}>
      <OmbrelText variant="regular16" role="heading" style={centeredText}>
        {title}
      </OmbrelText>
      <View style={styles.middle}>
        <OmbrelTextButton title={action} textStyle={styles.action} onTap={onTap} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 32, backgroundColor: colors.grey[100] },
  action: { color: colors.blue[600] },
  middle: { flex: 1, justifyContent: 'center' },
});
