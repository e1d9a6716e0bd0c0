import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { OmbrelAnchoredMenu } from 'ombrel_ui_components/src/layout/OmbrelAnchoredMenu';
import type { FriendEntry } from 'ombrel_ui_components/src/people/FriendRow';
import { TagFriendPicker } from 'ombrel_ui_components/src/people/TagFriendPicker';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { MentionSearch } from '../../../chat/domain/MentionSearch';
import { toFriendEntry } from '../../../chat/ui/shared/toFriendEntry';

interface Props {
  person?: FriendEntry;
  onChoose: (person: FriendEntry) => void;
}

/** Lets the author choose whom a poll's answer is about. Only the author sees this: it isn't part of the post. */
export function PollAnswerPersonPicker({ person, onChoose }: Props) {
  const [search] = useState(() => new MentionSearch({ entityType: 'POST' }));
  const [text, setText] = useState('');
  const suggestions = useStore(search.suggestions);
  const { tagAFriendOrContact } = useStrings();
  const changeSearch = (next: string) => {
    setText(next);
    void search.search(next.split(/\s/).at(-1) ?? '');
  };
  return (
    <OmbrelAnchoredMenu
      label={person?.name ?? tagAFriendOrContact}
      anchor={
        <View style={styles.chip}>
          <OmbrelAvatar
            image={person?.avatarUrl || 'assets/images/profile.webp'}
            size={36}
            backgroundColor={colors.grey[300]}
          />
          {person && (
            <OmbrelText variant="regular16" color={colors.grey[600]} numberOfLines={1} style={styles.name}>
              {person.name}
            </OmbrelText>
          )}
        </View>
      }
    >
      {(close) => (
        <TagFriendPicker
          entries={suggestions.map(toFriendEntry)}
          search={{ text, onChanged: changeSearch }}
          onSelected={(friend) => {
            onChoose(friend);
            changeSearch('');
            close();
          }}
        />
      )}
    </OmbrelAnchoredMenu>
  );
}

const styles = StyleSheet.create({
  chip: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
});
