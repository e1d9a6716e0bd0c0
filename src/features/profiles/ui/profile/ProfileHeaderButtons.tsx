import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import { overCover } from '../shared/ProfileActionRow';

/** What one does with the own profile. */
export function ProfileHeaderButtons({ onEdit, onShare }: { onEdit: () => void; onShare: () => void }) {
  const { editProfileButton, shareCapitalised } = useStrings();
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <OmbrelButton
          title={editProfileButton}
          minWidth={Infinity}
          backgroundColor={colors.blueGrey[900]}
          padding={padding}
          onTap={onEdit}
        />
      </View>
      <View style={styles.half}>
        <OmbrelButton
          title={shareCapitalised}
          style="outlined"
          minWidth={Infinity}
          contentColor={overCover}
          borderColor={overCover}
          borderWidth={1.5}
          padding={padding}
          onTap={onShare}
        />
      </View>
    </View>
  );
}

const padding = { left: 12, top: 13, right: 12, bottom: 13 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 24 },
  half: { flex: 1 },
});
