import { useEffect, useState, type ComponentRef, type RefObject } from 'react';
import type { TextInput } from 'react-native';
import { placeCursor } from 'ombrel_ui_components/src/inputs/placeCursor';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { insertMention, findMentionQuery, splitMentions } from '../../domain/mentions';

/** Handles mentions in a text field: finds the one at the cursor, completes it, and colors completed ones. */
export function useMentions(
  field: RefObject<ComponentRef<typeof TextInput> | null>,
  text: string,
  onChangeText: (text: string) => void,
) {
  const [cursor, setCursor] = useState(0);
  const [insertedNames, setInsertedNames] = useState<readonly string[]>([]);
  const [cursorTarget, setCursorTarget] = useState<{ at: number }>();
  const query = findMentionQuery(text, cursor);

  // Wait until the field has the new text. Otherwise the cursor would end up after it.
  useEffect(() => {
    if (cursorTarget && field.current) placeCursor(field.current, cursorTarget.at);
  }, [field, cursorTarget]);

  return {
    typedName: query?.query ?? '',
    pieces: insertedNames.length === 0 ? [] : splitMentions(text, insertedNames).map(colorMention),
    moveCursor: setCursor,
    choose(username: string) {
      if (!query) return;
      const result = insertMention(text, query, username);
      onChangeText(result.text);
      setInsertedNames([...insertedNames, username]);
      setCursor(result.cursor);
      setCursorTarget({ at: result.cursor });
    },
  };
}

const colorMention = ({ text, isMention }: { text: string; isMention: boolean }) =>
  isMention ? { text, color: colors.blue[600] } : { text };
