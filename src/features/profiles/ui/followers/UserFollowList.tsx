import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { UserFollowListItem } from 'ombrel_ui_components/src/people/UserFollowListItem';
import type { Id, PaginatedList } from '../../../../core/paging';
import type { PublicUser } from '../../../../core/session/publicUser';
import { UserStore } from '../../../../core/session/UserStore';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { useIsFollowing } from '../../domain/FollowStore';

interface Taps {
  onFollow: (userId: Id, shouldFollow: boolean) => void;
  onOpen: (userId: Id) => void;
}

interface Props extends Taps {
  users: PaginatedList<PublicUser>;
  onLoadMore: () => Promise<unknown>;
}

export function UserFollowList({ users, onLoadMore, ...taps }: Props) {
  const { nothingToShow } = useStrings();
  return (
    <OmbrelPagedListView
      list={users}
      keyOf={({ id }) => id}
      onLoadMore={onLoadMore}
      empty={<CenteredMessage text={nothingToShow} />}
      renderItem={(user) => <Row user={user} {...taps} />}
    />
  );
}

function Row({ user, onFollow, onOpen }: Taps & { user: PublicUser }) {
  const isFollowing = useIsFollowing(user.id) ?? false;
  const isMe = user.id === locate(UserStore).value.user.id;
  return (
    <UserFollowListItem
      user={user}
      isFollowing={isFollowing}
      onFollowTap={isMe ? undefined : () => onFollow(user.id, !isFollowing)}
      onOpen={() => onOpen(user.id)}
    />
  );
}
