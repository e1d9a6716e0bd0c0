import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { SheetDragHandle } from 'ombrel_ui_components/src/sheets/SheetDragHandle';
import { StatsRow } from 'ombrel_ui_components/src/signs/StatsRow';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { UserStore } from '../../../../core/session/UserStore';
import { usePresenter } from '../../../../core/state/usePresenter';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { useFollowableUser } from '../../../profiles/domain/PeopleStore';
import { ProfileActionRow } from '../../../profiles/ui/shared/ProfileActionRow';
import { mayManageMembers } from '../../domain/circleRights';
import { useCircle } from '../../domain/CircleStore';
import { CircleMemberCard } from './CircleMemberCard';
import { CircleMemberPresenter } from './CircleMemberPresenter';
import { MemberRoleTagsBox } from './MemberRoleTagsBox';

interface Props {
  circleId: Id;
  userId: Id;
  /** Called with true if the user wants to edit the member's roles. */
  onClose: (wantsToEditRoles?: true) => void;
}

export function CircleMemberSheet({ circleId, userId, onClose }: Props) {
  const [{ roles, stats }] = usePresenter(CircleMemberPresenter, circleId, userId);
  const { closeAction, editRoles } = useStrings();
  const canManage = mayManageMembers(useCircle(circleId));
  const person = useFollowableUser(userId);
  const { likes = 0, views = 0 } = stats ?? {};
  const followers = { type: 'followers', value: person?.followers ?? 0 } as const;
  return (
    <View style={styles.sheet}>
      <SheetDragHandle />
      <SheetBody gap={16}>
        {person && <CircleMemberCard user={person.user} />}
        {roles.length > 0 && <MemberRoleTagsBox roles={roles} />}
        <View style={styles.stats}>
          <StatsRow
            isLoading={stats === undefined}
            entries={
              stats === null
                ? [followers]
                : [{ type: 'likes', value: likes }, followers, { type: 'views', value: views }]
            }
          />
        </View>
        {userId !== locate(UserStore).value.user.id && <ProfileActionRow userId={userId} />}
        {canManage && (
          <View style={styles.stats}>
            <OmbrelButton
              title={editRoles}
              leadingIcon="assets/images/edit.webp"
              wide
              backgroundColor={colors.purple[600]}
              contentColor={colors.grey[100]}
              onTap={() => onClose(true)}
            />
          </View>
        )}
      </SheetBody>
      <View style={styles.footer}>
        <OmbrelTextButton title={closeAction} onTap={() => onClose()} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, paddingTop: 12, gap: 16 },
  stats: { paddingHorizontal: 24 },
  footer: { borderTopWidth: 1, borderTopColor: colors.blueGrey[300], paddingVertical: 4 },
});
