import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { OmbrelRoundCheck } from '../signs/OmbrelRoundCheck';
import { OmbrelText } from '../text/OmbrelText';
import { useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';

export function NotificationsPromptCard({ allowed, onTap }: { allowed: boolean; onTap: () => void }) {
  const { notificationsPermissionTitle, beYourselfMotto } = useUiTexts();
  return (
    <OmbrelPressable role="checkbox" checked={allowed} onTap={onTap} style={styles.card}>
      <OmbrelImageAsset name="assets/images/permissions.webp" height={40} />
      <View style={styles.texts}>
        <OmbrelText variant="semiBold16">{notificationsPermissionTitle}</OmbrelText>
        <OmbrelText variant="medium15" color="#4F5A60">
          {beYourselfMotto}
        </OmbrelText>
      </View>
      <OmbrelRoundCheck checked={allowed} />
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderRadius: 16,
    backgroundColor: colors.grey[100],
  },
  texts: { flex: 1, gap: 4 },
});
