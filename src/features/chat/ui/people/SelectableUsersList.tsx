import { StyleSheet } from 'react-native';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import type { PagedListOptions } from 'ombrel_ui_components/src/lists/PagedFlashList';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import type { Id } from '../../../../core/paging';
import { SearchableRows } from '../../../../core/lists/SearchableRows';
import type { Person } from '../../../../core/session/person';
import type { SearchedList } from '../../../../core/lists/SearchedList';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { SelectableUserRow } from './SelectableUserRow';

export interface SelectableUser {
  readonly user: Person;
  readonly isSelected: boolean;
  readonly isPending: boolean;
}

interface Props {
  userSearch: SearchedList<Person, unknown>;
  selectedIds: readonly Id[];
  /** Users who are being selected. Their rows show a loader. */
  pendingIds?: readonly Id[];
  onTap: (user: Person) => void;
  /** Shown for selected users if another tap can't deselect them. */
  selectedLabel?: string;
  listProps?: Pick<
    PagedListOptions<SelectableUser>,
    'listRef' | 'contentContainerStyle' | 'loadMoreThreshold'
  >;
}

/** The users found by a search, to select from. */
export function SelectableUsersList(props: Props) {
  const { userSearch, selectedIds, pendingIds = [], onTap, selectedLabel, listProps } = props;
  const { list } = useStore(userSearch.state);
  const { nothingToShow } = useStrings();
  // The status is part of the item, because rows re-render only when their item changes.
  const items = list.items.map((user) => ({
    user,
    isSelected: selectedIds.includes(user.id),
    isPending: pendingIds.includes(user.id),
  }));
  return (
    <SearchableRows list={userSearch} style={styles.list}>
      <OmbrelPagedListView
        list={{ ...list, items }}
        {...listProps}
        keyOf={({ user }) => user.id}
        onLoadMore={userSearch.loadNextPage}
        renderItem={(item) => (
          <SelectableUserRow {...item} selectedLabel={selectedLabel} onTap={() => onTap(item.user)} />
        )}
        empty={<CenteredMessage text={nothingToShow} />}
      />
    </SearchableRows>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
