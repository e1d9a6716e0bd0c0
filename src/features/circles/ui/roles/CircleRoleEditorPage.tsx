import { StyleSheet, View } from 'react-native';
import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { FormFields } from 'ombrel_ui_components/src/layout/FormFields';
import { FormScrollView } from 'ombrel_ui_components/src/layout/FormScrollView';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useClosePage } from '../../../../core/navigation/navigation';
import { useAskBeforeLeaving } from '../../../../core/navigation/useAskBeforeLeaving';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { withChanges, type CircleCustomRole } from '../../domain/circleRoles';
import { roleColorByName, roleColors } from '../../domain/roleColors';
import { CircleRoleEditorPresenter } from './CircleRoleEditorPresenter';
import { RolePermissionSwitches } from './RolePermissionSwitches';

interface Props {
  circleId: Id;
  /** A role without an id is new. */
  role: CircleCustomRole;
}

/** Creates or edits a role: its name, emoji, color and permissions. */
export default function CircleRoleEditorPage({ circleId, role: initialRole }: Props) {
  const [{ changes, isSaving }, presenter] = usePresenter(
    CircleRoleEditorPresenter,
    circleId,
    initialRole,
    useClosePage(),
  );
  const role = withChanges(initialRole, changes);
  const texts = useStrings();
  useAskBeforeLeaving({
    // A save in flight continues without the page, and can take long if the device is offline.
    isNeeded: Object.keys(changes).length > 0 && !isSaving,
    ask: presenter.askToLeave,
    onLeave: presenter.forget,
  });
  const color = roleColorByName(role.color);
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar
        titleText={initialRole.roleId === '' ? texts.createNewRole : texts.editNamed(role.name)}
      />
      <FormScrollView contentContainerStyle={styles.content}>
        <FormFields isSaving={isSaving} style={styles.fields}>
          <View style={styles.avatar}>
            <OmbrelAvatar
              image={{ type: 'emoji', text: role.emoji }}
              size={96}
              emojiSize={45}
              backgroundColor={colors.blueGrey[200]}
            />
            <View style={styles.editButton}>
              <OmbrelImageButton
                label={texts.selectAnEmoji}
                asset="assets/images/edit.webp"
                size={36}
                padding={9}
                cornerRadius={18}
                iconColor={colors.grey[100]}
                backgroundColor={colors.accent}
                onTap={() => void presenter.pickEmoji()}
              />
            </View>
          </View>
          <OmbrelTextField
            hint={texts.colorPicker}
            value={color}
            readOnly
            fillColor={colors.blueGrey[200]}
            prefix={<View style={[styles.colorDot, { backgroundColor: roleColors[color].color }]} />}
            onTap={presenter.pickColor}
          />
          <OmbrelTextField
            hint={texts.roleName}
            value={role.name}
            fillColor={colors.blueGrey[200]}
            onChanged={(name) => presenter.change({ name })}
          />
          <RolePermissionSwitches permissions={role.permissions} onChange={presenter.setPermission} />
        </FormFields>
        <OmbrelButton
          title={texts.saveChanges}
          style="outlined"
          contentColor={colors.blue[600]}
          wide
          busy={isSaving}
          onTap={role.name.trim() !== '' ? () => void presenter.save() : undefined}
        />
      </FormScrollView>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  content: { ...readingColumn, padding: 16, gap: 16 },
  fields: { gap: 16 },
  avatar: { alignSelf: 'center', marginBottom: 8 },
  editButton: { position: 'absolute', right: -4, bottom: -4 },
  colorDot: { width: 20, height: 20, marginLeft: 16, borderRadius: 10 },
});
