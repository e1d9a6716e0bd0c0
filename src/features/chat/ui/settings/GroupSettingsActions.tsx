import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';

interface Props {
  /** Set only on the members tab. */
  onAddMembers?: () => void;
  onReport: () => void;
  onLeave: () => void;
}

export function GroupSettingsActions({ onAddMembers, onReport, onLeave }: Props) {
  const { addMembersAction, reportAction, leaveGroupAction } = useStrings();
  return (
    <View style={styles.actions}>
      {onAddMembers && <OmbrelButton title={addMembersAction} wide onTap={onAddMembers} />}
      <View style={styles.row}>
        <View style={styles.half}>
          <OmbrelButton
            title={reportAction}
            wide
            backgroundColor={colors.red[500]}
            padding={padding}
            titleStyle={styles.title}
            onTap={onReport}
          />
        </View>
        <View style={styles.half}>
          <OmbrelButton
            title={leaveGroupAction}
            style="outlined"
            wide
            contentColor={colors.red[500]}
            borderWidth={1.5}
            padding={padding}
            titleStyle={styles.title}
            onTap={onLeave}
          />
        </View>
      </View>
    </View>
  );
}

const padding = { left: 8, top: 16, right: 8, bottom: 16 };

const styles = StyleSheet.create({
  actions: { gap: 10, paddingHorizontal: 16, paddingVertical: 8 },
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
  // Small enough for long words in other languages.
  title: { fontSize: 14 },
});
