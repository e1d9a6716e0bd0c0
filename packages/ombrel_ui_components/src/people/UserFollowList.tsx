import { OmbrelPagedListView } from '../lists/OmbrelPagedListView';
import type { PagedItems } from '../lists/useLoadMore';
import { UserFollowListItem, type ListedUser } from './UserFollowListItem';

type Followable = { user: ListedUser; isFollowing: boolean };

type Props<Item extends Followable> = {
  users: PagedItems<Item>;
  signedInUserId: string;
  onLoadMore: () => Promise<unknown>;
  onFollowTap: (user: Item) => void;
  onOpen: (userId: string) => void;
};

export function UserFollowList<Item extends Followable>(props: Props<Item>) {
  const { users, signedInUserId, onLoadMore, onFollowTap, onOpen } = props;
  return (
    <OmbrelPagedListView
      list={users}
      keyOf={({ user }) => user.id}
      onLoadMore={onLoadMore}
      renderItem={(item) => (
        <UserFollowListItem
          user={item.user}
          isFollowing={item.isFollowing}
          onFollowTap={item.user.id === signedInUserId ? undefined : () => onFollowTap(item)}
          onOpen={() => onOpen(item.user.id)}
        />
      )}
    />
  );
}
