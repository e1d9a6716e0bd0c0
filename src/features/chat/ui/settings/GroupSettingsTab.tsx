import { StyleSheet, View } from 'react-native';
import { OmbrelBusySwitch } from 'ombrel_ui_components/src/inputs/OmbrelBusySwitch';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { FormScrollView } from 'ombrel_ui_components/src/layout/FormScrollView';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';

interface Props {
  name: string;
  isMuted: boolean;
  onRename: (name: string) => void;
  onMute: (isMuted: boolean) => Promise<unknown>;
}

export function GroupSettingsTab({ name, isMuted, onRename, onMute }: Props) {
  const { groupNameLabel, muteGroupAction, tapToIgnoreNotifications } = useStrings();
  return (
    <FormScrollView contentContainerStyle={styles.content}>
      <OmbrelTextField
        hint={groupNameLabel}
        label={
          <OmbrelText variant="regular14" color={colors.grey[600]}>
            {groupNameLabel}
          </OmbrelText>
        }
        value={name}
        onChanged={onRename}
        fillColor={colors.grey[200]}
      />
      <View style={styles.row}>
        <OmbrelText variant="medium16" style={styles.text}>
          {muteGroupAction}
        </OmbrelText>
        <OmbrelBusySwitch label={muteGroupAction} value={isMuted} onChanged={onMute} />
      </View>
      <OmbrelText variant="regular14" color={colors.grey[600]}>
        {tapToIgnoreNotifications}
      </OmbrelText>
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 12 },
  text: { flex: 1 },
});
