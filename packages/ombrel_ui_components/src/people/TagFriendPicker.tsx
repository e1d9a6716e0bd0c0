import { StyleSheet, View } from 'react-native';
import { OmbrelSearchField } from '../inputs/OmbrelSearchField';
import { SheetAwareScrollView } from '../layout/SheetAwareScrollView';
import { useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';
import { FriendRow, type FriendEntry } from './FriendRow';

type Props = {
  entries: readonly FriendEntry[];
  onSelected: (entry: FriendEntry) => void;
  /** Adds a search field. */
  search?: { text: string; onChanged: (text: string) => void };
};

/** A card for choosing a user or contact to tag. */
export function TagFriendPicker({ entries, onSelected, search }: Props) {
  const { tagAFriendOrContact } = useUiTexts();
  return (
    <View style={styles.card}>
      <SheetAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {search && (
          <OmbrelSearchField
            hint={tagAFriendOrContact}
            value={search.text}
            onChanged={search.onChanged}
            fillColor={colors.grey[200]}
          />
        )}
        {entries.map((entry) => (
          <FriendRow key={entry.id} entry={entry} onTap={() => onSelected(entry)} />
        ))}
      </SheetAwareScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    borderRadius: 16,
    backgroundColor: colors.grey[100],
    boxShadow: '0px 10px 30px 0px #00000012',
  },
  content: { paddingHorizontal: 16, paddingVertical: 12, gap: 12 },
});
