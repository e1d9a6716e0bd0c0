import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { AssignRolesPresenter } from './AssignRolesPresenter';
import { CircleRoleRow } from './CircleRoleRow';

interface Props {
  circleId: Id;
  userId: Id;
  onChanged: () => void;
  onClose: () => void;
}

export function AssignRolesSheet({ circleId, userId, onChanged, onClose }: Props) {
  const [{ roles }, presenter] = usePresenter(AssignRolesPresenter, circleId, userId, onChanged);
  const { selectedRoles, roles: heading, closeAction } = useStrings();
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.sheet, { height: height * 0.7 }]}>
      <OmbrelText variant="medium19" role="heading" style={styles.text}>
        {selectedRoles}
      </OmbrelText>
      <OmbrelText variant="medium16" color={colors.blueGrey[700]} style={styles.text}>
        {heading}
      </OmbrelText>
      <View style={styles.list}>
        <OmbrelPagedListView
          list={roles}
          keyOf={({ role }) => role.roleId}
          onLoadMore={presenter.load}
          renderItem={(item) => (
            <OmbrelPressable
              role="checkbox"
              label={item.role.name}
              checked={item.isAssigned}
              busy={item.isChanging}
              onTap={() => void presenter.toggle(item)}
            >
              <CircleRoleRow
                role={item.role}
                trailing={
                  item.isChanging ? (
                    <OmbrelLoader />
                  ) : (
                    <OmbrelImageAsset name={item.isAssigned ? checkedIcon : uncheckedIcon} width={24} />
                  )
                }
              />
            </OmbrelPressable>
          )}
        />
      </View>
      <View style={styles.footer}>
        <OmbrelTextButton title={closeAction} onTap={onClose} />
      </View>
    </View>
  );
}

const checkedIcon = 'assets/images/checkbox_square.webp';
const uncheckedIcon = 'assets/images/checkbox_square_empty.webp';

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, paddingTop: 20, gap: 12 },
  text: { paddingHorizontal: 20 },
  list: { flex: 1 },
  footer: { borderTopWidth: 1, borderTopColor: colors.blueGrey[300], paddingVertical: 4 },
});
