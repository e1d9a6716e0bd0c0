import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { SearchableRows } from '../../../../core/lists/SearchableRows';
import { ListSearchField } from '../../../../core/lists/ListSearchField';
import type { Id } from '../../../../core/paging';
import type { SearchedList } from '../../../../core/lists/SearchedList';
import type { Person } from '../../../../core/session/person';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { PersonRow } from '../../../profiles/ui/shared/PersonRow';

interface Props<ListedPerson extends Person> {
  title: string;
  people: SearchedList<ListedPerson, unknown>;
  /** The label of each user's button. */
  actionLabel: string;
  onAction: (person: ListedPerson) => Promise<unknown>;
  isDestructive?: boolean;
  /** Users for whom the action is done. Their buttons show `doneLabel`. */
  doneIds?: readonly Id[];
  doneLabel?: string;
}

/** Searches for users, with a button for the same action next to each one. */
export function PickPeoplePage<ListedPerson extends Person>(props: Props<ListedPerson>) {
  const { title, people, actionLabel, onAction, isDestructive = false, doneIds = [], doneLabel = '' } = props;
  const { list } = useStore(people.state);
  const { searchUser, nothingToShow } = useStrings();
  // A row re-renders only when its item changes, so the item has to include `isDone`.
  const items = list.items.map((person) => ({ person, isDone: doneIds.includes(person.id) }));
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar titleText={title} backIcon="assets/images/close.webp" />
      <View style={styles.search}>
        <ListSearchField list={people} hint={searchUser} />
      </View>
      <SearchableRows list={people} style={styles.list}>
        <OmbrelPagedListView
          list={{ ...list, items }}
          keyOf={({ person }) => person.id}
          onLoadMore={people.loadNextPage}
          empty={<CenteredMessage text={nothingToShow} />}
          renderItem={({ person, isDone }) => (
            <PersonRow
              person={person}
              trailing={
                <OmbrelBusyButton
                  title={isDone ? doneLabel : actionLabel}
                  padding={buttonPadding}
                  {...(isDone && doneButtonProps)}
                  {...(isDestructive && { backgroundColor: colors.red[500] })}
                  onTap={isDone ? undefined : () => onAction(person)}
                />
              }
            />
          )}
        />
      </SearchableRows>
    </AboveKeyboard>
  );
}

const buttonPadding = { left: 16, top: 10, right: 16, bottom: 10 };
const doneButtonProps = {
  style: 'outlined',
  contentColor: colors.blue[600],
  // The button is disabled, but its label must stay readable.
  opacity: 1,
} as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  search: { ...readingColumn, paddingHorizontal: 16, paddingBottom: 8 },
  list: { ...readingColumn, flex: 1 },
});
