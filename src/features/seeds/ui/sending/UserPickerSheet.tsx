import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { SearchableRows } from '../../../../core/lists/SearchableRows';
import { ListSearchField } from '../../../../core/lists/ListSearchField';
import { SearchedList } from '../../../../core/lists/SearchedList';
import type { Person } from '../../../../core/session/person';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { searchOthers } from '../../../profiles/domain/searchUsers';
import { PersonRow } from '../../../profiles/ui/shared/PersonRow';

/** Searches for the user who will receive the seeds. Closes with undefined if nothing was chosen. */
export function UserPickerSheet({ onClose }: { onClose: (person?: Person) => void }) {
  const [people] = useState(() => new SearchedList(searchOthers));
  const { list } = useStore(people.state);
  const { selectUser, searchUser, choose, cancel, nothingToShow } = useStrings();
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.sheet, { height: height * 0.7 }]}>
      <OmbrelText variant="medium19" role="heading" style={styles.padded}>
        {selectUser}
      </OmbrelText>
      <View style={styles.padded}>
        <ListSearchField list={people} hint={searchUser} />
      </View>
      <SearchableRows list={people} style={styles.list}>
        <OmbrelPagedListView
          list={list}
          keyOf={({ id }) => id}
          onLoadMore={people.loadNextPage}
          separator={<View style={styles.gap} />}
          empty={<CenteredMessage text={nothingToShow} />}
          renderItem={(person) => (
            <PersonRow
              person={person}
              height={75}
              onTap={() => onClose(person)}
              trailing={<OmbrelButton title={choose} padding={buttonPadding} onTap={() => onClose(person)} />}
            />
          )}
        />
      </SearchableRows>
      <OmbrelTextButton title={cancel} onTap={() => onClose()} />
    </View>
  );
}

const buttonPadding = { left: 24, top: 10, right: 24, bottom: 10 };

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, paddingTop: 20, gap: 16 },
  padded: { paddingHorizontal: 20 },
  list: { flex: 1 },
  gap: { height: 2 },
});
