import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, type TextInput } from 'react-native';
import { PollImageSlots } from 'ombrel_ui_components/src/composer/PollImageSlots';
import { growingField } from 'ombrel_ui_components/src/inputs/growingField';
import { HighlightingTextInput } from 'ombrel_ui_components/src/inputs/HighlightingTextInput';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelShake } from 'ombrel_ui_components/src/motion/OmbrelShake';
import type { FriendEntry } from 'ombrel_ui_components/src/people/FriendRow';
import { TagFriendPicker } from 'ombrel_ui_components/src/people/TagFriendPicker';
import type { PollSide } from 'ombrel_ui_components/src/polls/PollAnswerPane';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useFeature } from '../../../../core/feature_flags/useFeature';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { MentionSearch } from '../../../chat/domain/MentionSearch';
import { toFriendEntry } from '../../../chat/ui/shared/toFriendEntry';
import { useMentions } from '../../../chat/ui/shared/useMentions';
import type { PostDraft } from '../../domain/composer/PostDraft';
import { PollAnswerPersonPicker } from './PollAnswerPersonPicker';

interface Props {
  draft: PostDraft;
  shakeCount: number;
  onPickAnswer: (side: PollSide) => void;
  people: PeopleInPoll;
  onChoosePerson: (side: PollSide, person: FriendEntry) => void;
}

/** The users that the answers are about, who aren't part of the post. */
export type PeopleInPoll = Readonly<Partial<Record<PollSide, FriendEntry>>>;

/** A question with two pictures to choose from. */
export function PollEditor({ draft, shakeCount, onPickAnswer, people, onChoosePerson }: Props) {
  const { question, left, right } = useStore(draft.state);
  const { askAQuestion } = useStrings();
  const { height } = useWindowDimensions();
  const canMention = useFeature('mentionsPollPostCreationEnabled');
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const setQuestion = (next: string) => draft.change({ question: next });
  const mentions = useMentions(field, question, setQuestion);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <HighlightingTextInput
        ref={field}
        label={askAQuestion}
        hint={askAQuestion}
        hintColor={colors.blueGrey[600]}
        value={question}
        pieces={mentions.pieces}
        onChangeText={setQuestion}
        onSelectionChange={({ nativeEvent }) => mentions.moveCursor(nativeEvent.selection.end)}
        multiline
        // iOS keeps the cursor in view only by scrolling within the field, so the field needs a maximum height.
        style={[styles.question, { maxHeight: height * 0.25 }, growingField]}
      />
      {canMention && <Suggestions name={mentions.typedName} onChoose={mentions.choose} />}
      <OmbrelShake trigger={shakeCount}>
        <PollImageSlots
          images={[left?.uri ?? '', right?.uri ?? '']}
          onPick={onPickAnswer}
          renderChip={(side) =>
            canMention && (
              <PollAnswerPersonPicker
                person={people[side]}
                onChoose={(person) => onChoosePerson(side, person)}
              />
            )
          }
        />
      </OmbrelShake>
    </ScrollView>
  );
}

/** Suggests users to mention while a name is being typed in the question. */
function Suggestions({ name, onChoose }: { name: string; onChoose: (username: string) => void }) {
  const [search] = useState(() => new MentionSearch({ entityType: 'POST' }));
  const suggestions = useStore(search.suggestions);
  useEffect(() => void search.search(name), [search, name]);
  if (suggestions.length === 0) return null;
  return (
    <TagFriendPicker
      entries={suggestions.map(toFriendEntry)}
      onSelected={(friend) => onChoose(friend.name)}
    />
  );
}

const styles = StyleSheet.create({
  content: { ...readingColumn, paddingHorizontal: 24, paddingVertical: 8, gap: 16 },
  question: { flex: 0, flexBasis: 'auto', minHeight: 64, fontSize: 18, lineHeight: 25 },
});
