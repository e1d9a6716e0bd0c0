import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { SectionHeader } from 'ombrel_ui_components/src/rows/SectionHeader';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { newRole, type CircleCustomRole } from '../../domain/circleRoles';
import { useCircle } from '../../domain/CircleStore';
import { CircleRoleRow } from './CircleRoleRow';
import { CircleRolesPresenter } from './CircleRolesPresenter';

export default function CircleRolesPage({ circleId }: { circleId: Id }) {
  const [{ roles }, presenter] = usePresenter(CircleRolesPresenter, circleId);
  const canManage = useCircle(circleId)?.permissions.canManageRoles === true;
  const texts = useStrings();
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={texts.roles} />
      <SectionHeader
        title={texts.roles}
        action={canManage ? { label: texts.add, onTap: () => presenter.edit(newRole) } : undefined}
        style={styles.header}
      />
      <View style={styles.list}>
        <OmbrelPagedListView
          list={roles}
          keyOf={({ roleId }) => roleId}
          onLoadMore={presenter.load}
          empty={<CenteredMessage text={texts.nothingToShow} />}
          renderItem={(role) => (
            <CircleRoleRow
              role={role}
              trailing={canManage && <RoleButtons role={role} presenter={presenter} />}
            />
          )}
        />
      </View>
    </View>
  );
}

function RoleButtons({ role, presenter }: { role: CircleCustomRole; presenter: CircleRolesPresenter }) {
  const { deleteAction, editNamed } = useStrings();
  return (
    <View style={styles.buttons}>
      {role.meta.deletable && (
        <OmbrelImageButton
          label={`${deleteAction} ${role.name}`}
          asset="assets/images/delete_solid.webp"
          iconColor={colors.red[500]}
          size={44}
          onTap={() => void presenter.delete(role)}
        />
      )}
      {role.meta.configurable && (
        <OmbrelImageButton
          label={editNamed(role.name)}
          asset="assets/images/setting_solid.webp"
          iconColor="#000000"
          size={44}
          onTap={() => presenter.edit(role)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  header: { ...readingColumn, paddingHorizontal: 16 },
  list: { ...readingColumn, flex: 1 },
  buttons: { flexDirection: 'row' },
});
