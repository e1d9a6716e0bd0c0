import { StyleSheet } from 'react-native';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import type { Id } from '../../../../core/paging';
import { FoundRows } from '../../../../core/lists/FoundRows';
import type { Person } from '../../../../core/session/person';
import type { SearchedList } from '../../../../core/lists/SearchedList';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { SelectableUserRow } from './SelectableUserRow';

interface Props {
  found: SearchedList<Person, unknown>;
  selectedIds: readonly Id[];
  onTap: (user: Person) => void;
  /** Says it in words where it can't be taken back with another tap. */
  selectedLabel?: string;
}

/** People that were found, to choose from. */
export function SelectableUsersList({ found, selectedIds, onTap, selectedLabel }: Props) {
  const { list } = useStore(found.state);
  const { nothingToShow } = useStrings();
  // A row redraws when its own item changes.
  const items = list.items.map((user) => ({ user, isSelected: selectedIds.includes(user.id) }));
  return (
    <FoundRows list={found} style={styles.list}>
      <OmbrelPagedListView
        list={{ ...list, items }}
        keyOf={({ user }) => user.id}
        onLoadMore={found.loadNextPage}
        renderItem={({ user, isSelected }) => (
          <SelectableUserRow {...{ user, isSelected, selectedLabel }} onTap={() => onTap(user)} />
        )}
        empty={<CenteredMessage text={nothingToShow} />}
      />
    </FoundRows>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
