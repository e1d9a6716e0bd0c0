import { UserFollowListItem } from 'ombrel_ui_components/src/people/UserFollowListItem';
import type { Id } from '../../../../core/paging';
import { UserStore } from '../../../../core/session/UserStore';
import { locate } from '../../../../dependency_injection/locator';
import { useFollowableUser } from '../../../profiles/domain/PeopleStore';
import type { CircleMember } from '../../domain/loadMembers';
import { memberNameColor } from '../../domain/roleColors';
import { openCircleMember } from '../member/openCircleMember';

interface Props {
  member: CircleMember;
  circleId: Id;
  onFollow: (userId: Id, shouldFollow: boolean) => void;
}

export function CircleMemberRow({ member, circleId, onFollow }: Props) {
  const { userId, mainRoleColor } = member;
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
      onOpen={() => void openCircleMember(circleId, userId)}
    />
  );
}
