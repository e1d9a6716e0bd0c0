import { useRef, type ComponentRef } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelTextInput } from 'ombrel_ui_components/src/inputs/OmbrelTextInput';
import { useFieldFocus } from 'ombrel_ui_components/src/inputs/useFieldFocus';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { SearchAnnouncement } from '../../../../core/lists/ListSearchField';
import type { SearchedList } from '../../../../core/lists/SearchedList';
import type { Person } from '../../../../core/session/person';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { SelectedUsersChips } from './SelectedUsersChips';

interface Props {
  selected: readonly Person[];
  userSearch: SearchedList<Person, unknown>;
  onRemove: (person: Person) => void;
}

/** The selected users of a new chat, and a search field for adding more. */
export function UserPickerHeader({ selected, userSearch, onRemove }: Props) {
  const { sendMessageTo, searchUser } = useStrings();
  const searchText = useStore(userSearch.searchText);
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const { isFocused, focusProps } = useFieldFocus();
  const isSearching = isFocused && searchText !== '';
  return (
    <View style={styles.header}>
      <OmbrelText variant="regular16" color={isSearching ? colors.accent : colors.grey[700]}>
        {sendMessageTo}
      </OmbrelText>
      <OmbrelPressable
        role="none"
        pressedStyle={null}
        onTap={() => field.current?.focus()}
        style={[
          styles.box,
          { backgroundColor: isSearching ? colors.grey[100] : colors.grey[200] },
          isFocused && styles.focused,
        ]}
      >
        <SelectedUsersChips selected={selected} onRemove={onRemove}>
          <View style={styles.field}>
            <OmbrelTextInput
              ref={field}
              label={searchUser}
              hint={selected.length === 0 ? searchUser : ''}
              hintColor={colors.grey[600]}
              value={searchText}
              onChangeText={userSearch.search}
              {...focusProps}
              autoCapitalize="none"
              autoCorrect={false}
              returnKeyType="search"
            />
          </View>
        </SelectedUsersChips>
        <OmbrelImageAsset name="assets/images/person_outline.webp" width={24} color={colors.accent} />
      </OmbrelPressable>
      <SearchAnnouncement list={userSearch} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 8 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.grey[100],
  },
  focused: { borderColor: colors.accent },
  field: { flexGrow: 1, flexDirection: 'row', width: 110, minHeight: 28, alignItems: 'center' },
});
