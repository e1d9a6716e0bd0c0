import { useEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { FriendRow } from 'ombrel_ui_components/src/people/FriendRow';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import type { MentionSearch } from '../../domain/MentionSearch';
import { toFriendEntry } from '../shared/toFriendEntry';

interface Props {
  search: MentionSearch;
  /** The typed part of the name, or "" if no mention is being typed. */
  name: string;
  onChoose: (username: string) => void;
}

/**
 * Suggests users while a mention is being typed. Covers the last messages without moving them. Uses a negative margin
 * instead of overflowing its parent, because Android can't scroll content outside the parent.
 */
export function MentionSuggestions({ search, name, onChoose }: Props) {
  const suggestions = useStore(search.suggestions);
  const { mentionEveryone } = useStrings();
  const height = useWindowDimensions().height * 0.35;
  useEffect(() => void search.search(name), [search, name]);
  if (suggestions.length === 0) return null;
  return (
    <View style={[styles.container, { height, marginTop: -height }]}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.panel}
        contentContainerStyle={styles.content}
      >
        {suggestions.map((user) => (
          <FriendRow key={user.id} entry={toFriendEntry(user)} onTap={() => onChoose(user.name)} />
        ))}
        <View style={styles.divider} />
        <OmbrelListTile
          leading={
            <View style={styles.icon}>
              <OmbrelImageAsset name="assets/images/users_bold.webp" width={20} />
            </View>
          }
          title="@everyone"
          titleStyle={styles.everyone}
          subtitle={mentionEveryone}
          subtitleStyle={styles.explanation}
          onTap={() => onChoose('everyone')}
          style={styles.row}
        />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    paddingHorizontal: 16,
    paddingBottom: 8,
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  panel: {
    flexGrow: 0,
    borderRadius: 16,
    backgroundColor: colors.grey[100],
    boxShadow: '0px 10px 30px 0px #00000024',
  },
  content: { paddingHorizontal: 16, paddingVertical: 8 },
  divider: { height: 1, marginVertical: 4, backgroundColor: colors.grey[300] },
  icon: { width: 36, alignItems: 'center' },
  everyone: { fontWeight: '400', color: colors.blueGrey[600] },
  explanation: { fontSize: 14, lineHeight: 16.8, color: colors.grey[600] },
  row: { paddingHorizontal: 0 },
});
