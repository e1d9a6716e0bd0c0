import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';

export function ProfileLinkCard(props: { link: string; isCopied: boolean; onCopy: () => void }) {
  const { link, isCopied, onCopy } = props;
  const { shareProfileLinkTitle, copiedState, copyAction } = useStrings();
  return (
    <OmbrelPressable onTap={onCopy} style={styles.card}>
      <OmbrelText variant="medium16">{shareProfileLinkTitle}</OmbrelText>
      <View style={styles.row}>
        <OmbrelImageAsset name="assets/images/linkIcon.webp" width={20} />
        <OmbrelText variant="regular15" color={colors.blueGrey[700]} numberOfLines={1} style={styles.link}>
          {link}
        </OmbrelText>
        <OmbrelImageAsset
          name={isCopied ? 'assets/images/done.webp' : 'assets/images/copy_icon.webp'}
          width={20}
          color={colors.blue[600]}
        />
        <OmbrelText variant="medium16" color={colors.blue[600]}>
          {isCopied ? copiedState : copyAction}
        </OmbrelText>
      </View>
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 16, backgroundColor: colors.grey[200] },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  link: { flex: 1 },
});
