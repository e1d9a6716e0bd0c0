import { UserFollowListItem } from 'ombrel_ui_components/src/people/UserFollowListItem';
import type { Id } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';
import { UserStore } from '../../../../core/session/UserStore';
import { locate } from '../../../../dependency_injection/locator';
import { useIsFollowing } from '../../domain/FollowStore';

interface Props {
  user: Person;
  /** Without it, there is no follow button. */
  onFollow?: (userId: Id, shouldFollow: boolean) => void;
  onOpen: (userId: Id) => void;
}

/** A user in a list, with a follow button unless it is the signed-in user. */
export function UserFollowRow({ user, onFollow, onOpen }: Props) {
  const isFollowing = useIsFollowing(user.id) ?? false;
  const isMe = user.id === locate(UserStore).value.user.id;
  return (
    <UserFollowListItem
      user={user}
      isFollowing={isFollowing}
      onFollowTap={onFollow && !isMe ? () => onFollow(user.id, !isFollowing) : undefined}
      onOpen={() => onOpen(user.id)}
    />
  );
}
