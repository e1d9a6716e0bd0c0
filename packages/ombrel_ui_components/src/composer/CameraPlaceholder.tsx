import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelAppBar } from '../bars/OmbrelAppBar';
import { OmbrelButton } from '../buttons/OmbrelButton';
import { BlackLoadingPage } from '../layout/plainPages';
import { useUiTexts } from '../OmbrelUiProvider';
import { centeredText } from '../text/centeredText';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = {
  /** The permission that the user has denied. Undefined until the user has answered. */
  deniedPermission?: 'camera' | 'microphone';
  onOpenSettings: () => void;
};

/** Shown in place of the camera's picture while it starts, or if a permission is missing. */
export function CameraPlaceholder({ deniedPermission, onOpenSettings }: Props) {
  const texts = useUiTexts();
  if (!deniedPermission) return <BlackLoadingPage />;
  const name = texts[deniedPermission];
  return (
    <View style={styles.page}>
      <OmbrelAppBar backIcon="assets/images/close.webp" iconColor="#FFFFFF" />
      <View style={styles.notice}>
        <View style={styles.disc}>
          <OmbrelImageAsset
            name={`assets/images/${deniedPermission}.webp`}
            width={40}
            height={40}
            color="#FFFFFF"
          />
          <View style={styles.badge}>
            <OmbrelImageAsset name="assets/images/close.webp" width={12} height={12} color="#FFFFFF" />
          </View>
        </View>
        <OmbrelText variant="medium19" role="heading" color="#FFFFFF" style={[centeredText, styles.title]}>
          {texts.permissionTurnedOff(name)}
        </OmbrelText>
        <OmbrelText variant="light16" color={colors.grey[500]} style={[centeredText, styles.hint]}>
          {texts.givePermissionAccessHint(name)}
        </OmbrelText>
        <OmbrelButton title={texts.goToSettings} onTap={onOpenSettings} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000000' },
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, paddingBottom: 88 },
  disc: { padding: 20, borderRadius: 40, backgroundColor: '#FFFFFF1A' },
  badge: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    padding: 4,
    borderRadius: 10,
    backgroundColor: colors.red[500],
  },
  title: { marginTop: 20, marginBottom: 8 },
  hint: { marginBottom: 20 },
});
