import { StyleSheet, View } from 'react-native';
import { OmbrelSwitch } from 'ombrel_ui_components/src/inputs/OmbrelSwitch';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { CirclePermissions } from '../../domain/circleRoles';

type Right = keyof CirclePermissions;

interface Props {
  permissions: CirclePermissions;
  onChange: (right: Right, isAllowed: boolean) => void;
}

/** Switches for a role's permissions. The right to manage posts has no switch and stays unchanged. */
export function RolePermissionSwitches({ permissions, onChange }: Props) {
  const texts = useStrings();
  const groups: readonly (readonly [string, readonly (readonly [Right, string, string])[]])[] = [
    [
      texts.generalPermissions,
      [
        ['canPost', texts.permissionPostContent, texts.permissionPostContentHint],
        ['canSendMsg', texts.permissionSendMessages, texts.permissionSendMessagesHint],
        ['canEmbedLinks', texts.permissionEmbedLinks, texts.permissionEmbedLinksHint],
        ['canAttachFiles', texts.permissionAttachFiles, texts.permissionAttachFilesHint],
      ],
    ],
    [
      texts.moderationPermissions,
      [
        ['canManageCircle', texts.permissionManageCircle, texts.permissionManageCircleHint],
        ['canManageUsers', texts.permissionManageUsers, texts.permissionManageUsersHint],
        ['canManageReports', texts.permissionManageReports, texts.permissionManageReportsHint],
        ['canManageMessages', texts.permissionManageMessages, texts.permissionManageMessagesHint],
        ['canManageRoles', texts.permissionManageRoles, texts.permissionManageRolesHint],
        ['canManageComments', texts.permissionManageComments, texts.permissionManageCommentsHint],
      ],
    ],
  ];
  return groups.map(([heading, rights], index) => (
    <View key={heading} style={[styles.group, index > 0 && styles.separated]}>
      <OmbrelText variant="medium18" role="heading">
        {heading}
      </OmbrelText>
      {rights.map(([right, title, description]) => (
        <View key={right} style={styles.right}>
          <View style={styles.row}>
            <OmbrelText variant="medium16" style={styles.title}>
              {title}
            </OmbrelText>
            <OmbrelSwitch
              label={title}
              value={permissions[right]}
              onChanged={(isAllowed) => onChange(right, isAllowed)}
            />
          </View>
          <OmbrelText variant="regular14" color={colors.blueGrey[700]}>
            {description}
          </OmbrelText>
        </View>
      ))}
    </View>
  ));
}

const styles = StyleSheet.create({
  group: { gap: 16, paddingTop: 8 },
  separated: { paddingTop: 20, borderTopWidth: 1, borderTopColor: colors.blueGrey[300] },
  right: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
});
