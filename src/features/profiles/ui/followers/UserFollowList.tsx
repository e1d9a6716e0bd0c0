import type { ComponentProps } from 'react';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import type { PaginatedList } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';
import { useStrings } from '../../../../localization/strings';
import { UserFollowRow } from '../shared/UserFollowRow';

type Props = Omit<ComponentProps<typeof UserFollowRow>, 'user'> & {
  users: PaginatedList<Person>;
  onLoadMore: () => Promise<unknown>;
};

export function UserFollowList({ users, onLoadMore, ...taps }: Props) {
  const { nothingToShow } = useStrings();
  return (
    <OmbrelPagedListView
      list={users}
      keyOf={({ id }) => id}
      onLoadMore={onLoadMore}
      empty={<CenteredMessage text={nothingToShow} />}
      renderItem={(user) => <UserFollowRow user={user} {...taps} />}
    />
  );
}
