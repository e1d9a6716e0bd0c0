import { StyleSheet, View } from 'react-native';
import { AppLogo } from 'ombrel_ui_components/src/brand/AppLogo';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openStorePage } from '../../../core/device/storePage';
import { useStrings } from '../../../localization/strings';

/** Shown if this version is too old to be used. */
export default function ForcedUpdatePage() {
  const texts = useStrings();
  return (
    <View style={styles.page}>
      <View style={styles.card}>
        <AppLogo />
        <OmbrelText variant="bold22" role="heading" style={styles.title}>
          {texts.newRelease}
        </OmbrelText>
        <OmbrelText variant="regular16" color={colors.grey[600]} style={styles.message}>
          {texts.updateAvailableMessage}
        </OmbrelText>
        <OmbrelButton title={texts.updateAction} wide onTap={() => void openStorePage()} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', alignItems: 'center', backgroundColor: colors.grey[200] },
  card: {
    marginHorizontal: 20,
    maxWidth: 440,
    padding: 24,
    alignItems: 'center',
    borderRadius: 24,
    backgroundColor: colors.grey[100],
  },
  title: { marginTop: 16 },
  message: { ...centeredText, marginTop: 8, marginBottom: 28, paddingHorizontal: 20 },
});
