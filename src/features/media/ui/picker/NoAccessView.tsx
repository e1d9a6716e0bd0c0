import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { RuntimePermission } from '../../../../core/device/runtimePermission';
import { useStrings } from '../../../../localization/strings';
import type { Strings } from '../../../../localization/textTable';

interface Props {
  missingPermissions: readonly RuntimePermission[];
  onOpenSettings: () => void;
}

/** Shows which permissions are missing, with a button to the settings. */
export function NoAccessView({ missingPermissions, onOpenSettings }: Props) {
  const texts = useStrings();
  const [title, hint] = getTexts(missingPermissions, texts);
  return (
    <ScrollView contentContainerStyle={styles.notice}>
      <View style={styles.badges}>
        {missingPermissions.map((permission) => (
          <View key={permission} style={styles.badge}>
            <OmbrelText variant="regular16" style={styles.emoji}>
              {emojis[permission]}
            </OmbrelText>
            <View style={styles.cross}>
              <OmbrelImageAsset name="assets/images/close.webp" width={10} color={colors.grey[100]} />
            </View>
          </View>
        ))}
      </View>
      <OmbrelText variant="medium18" role="heading" style={centeredText}>
        {title}
      </OmbrelText>
      <OmbrelText variant="regular14" color={colors.grey[600]} style={centeredText}>
        {hint}
      </OmbrelText>
      <OmbrelButton title={texts.goToSettingsButton} onTap={onOpenSettings} />
    </ScrollView>
  );
}

const emojis: Partial<Record<RuntimePermission, string>> = {
  gallery: '🖼️',
  files: '📁',
  camera: '📷',
  microphone: '🎙',
};

function getTexts(missingPermissions: readonly RuntimePermission[], texts: Strings) {
  if (missingPermissions.includes('gallery')) return [texts.noAccessToGallery, texts.giveGalleryAccessHint];
  if (missingPermissions.includes('files')) return [texts.noAccessToFiles, texts.giveFilesAccessHint];
  if (missingPermissions.length > 1)
    return [texts.cameraAndMicrophoneTurnedOff, texts.giveCameraAndMicrophoneAccessHint];
  return missingPermissions.includes('camera')
    ? [texts.cameraTurnedOff, texts.cameraAccessHint]
    : [texts.microphoneTurnedOff, texts.giveMicrophoneAccessHint];
}

const styles = StyleSheet.create({
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 20 },
  badges: { flexDirection: 'row', gap: 16 },
  badge: {
    width: 68,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 34,
    backgroundColor: colors.grey[300],
  },
  emoji: { fontSize: 33, lineHeight: 42 },
  cross: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    padding: 5,
    borderRadius: 10,
    backgroundColor: colors.red[500],
  },
});
