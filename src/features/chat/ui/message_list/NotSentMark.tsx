import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';

export function NotSentMark({ text }: { text: string }) {
  return (
    <View style={styles.mark}>
      <OmbrelImageAsset name="assets/images/warning_filled.webp" width={20} color={colors.red[500]} />
      <OmbrelText variant="regular14" color={colors.red[500]}>
        {text}
      </OmbrelText>
    </View>
  );
}

const styles = StyleSheet.create({ mark: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
