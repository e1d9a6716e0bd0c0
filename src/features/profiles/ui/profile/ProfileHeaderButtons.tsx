import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import { textOnCoverColor } from '../shared/ProfileActionRow';

type Props = { onEdit: () => void; onShare: () => void; onRoblox: () => void };

/** The buttons on the signed-in user's own profile. */
export function ProfileHeaderButtons({ onEdit, onShare, onRoblox }: Props) {
  const { editProfileButton, shareCapitalised } = useStrings();
  return (
    <View style={styles.row}>
      <View style={styles.wide}>
        <OmbrelButton
          title={editProfileButton}
          wide
          backgroundColor={colors.blueGrey[900]}
          padding={padding}
          onTap={onEdit}
        />
      </View>
      <View style={styles.wide}>
        <OmbrelButton
          title={shareCapitalised}
          style="outlined"
          wide
          contentColor={textOnCoverColor}
          borderWidth={1.5}
          padding={padding}
          onTap={onShare}
        />
      </View>
      <OmbrelPressable label="Roblox" onTap={onRoblox} style={styles.roblox}>
        <OmbrelImageAsset name="assets/images/roblox.webp" width={20} color="#FFFFFF" />
      </OmbrelPressable>
    </View>
  );
}

const padding = { left: 12, top: 13, right: 12, bottom: 13 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 24 },
  // A button with a long label can use the space that a short one leaves.
  wide: { flexGrow: 1, flexShrink: 1 },
  // As high as the other buttons, which grow with the text size.
  roblox: {
    alignSelf: 'stretch',
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 100,
    borderColor: '#FFFFFF',
  },
});
