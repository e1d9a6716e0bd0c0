import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { UserFollowListItem } from 'ombrel_ui_components/src/people/UserFollowListItem';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { UserStore } from '../../../../core/session/UserStore';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { useFollowableUser } from '../../../profiles/domain/PeopleStore';
import type { CircleMember } from '../../domain/loadMembers';
import { memberNameColor } from '../../domain/roleColors';

interface Props {
  member: CircleMember;
  onFollow: (userId: Id, shouldFollow: boolean) => void;
  onOpen: (userId: Id) => void;
  /** Only for users who may manage members. This button replaces the follow button. */
  onEditRoles?: (userId: Id) => void;
}

export function CircleMemberRow({ member, onFollow, onOpen, onEditRoles }: Props) {
  const { userId, mainRoleColor } = member;
  const { editRoles } = useStrings();
  const person = useFollowableUser(userId);
  if (!person) return null;
  const { user, isFollowing, isBlocked } = person;
  const mayFollow = !isBlocked && userId !== locate(UserStore).value.user.id;
  return (
    <UserFollowListItem
      user={user}
      nameColor={memberNameColor(mainRoleColor)}
      isFollowing={isFollowing}
      onFollowTap={mayFollow ? () => onFollow(userId, !isFollowing) : undefined}
      trailing={
        onEditRoles && (
          <OmbrelImageButton
            label={`${editRoles}, ${user.username}`}
            asset="assets/images/edit.webp"
            iconColor={colors.accent}
            size={44}
            padding={10}
            onTap={() => onEditRoles(userId)}
          />
        )
      }
      onOpen={() => onOpen(userId)}
    />
  );
}
