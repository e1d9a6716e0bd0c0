import { useEffect, useState, type ComponentRef, type RefObject } from 'react';
import type { TextInput } from 'react-native';
import { placeCursor } from 'ombrel_ui_components/src/inputs/placeCursor';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { chooseMention, findMentionQuery, splitMentions } from '../../domain/mentions';

/** Handles mentions in a text field: finds the one at the cursor, completes it, and colors completed ones. */
export function useMentions(
  field: RefObject<ComponentRef<typeof TextInput> | null>,
  text: string,
  onText: (text: string) => void,
) {
  const [cursor, setCursor] = useState(0);
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const [goTo, setGoTo] = useState<{ at: number }>();
  const query = findMentionQuery(text, cursor);

  // Wait until the field has the new text. Otherwise the cursor would end up after it.
  useEffect(() => {
    if (goTo && field.current) placeCursor(field.current, goTo.at);
  }, [field, goTo]);

  return {
    name: query?.query ?? '',
    pieces: chosen.length === 0 ? [] : splitMentions(text, chosen).map(colored),
    moveCursor: setCursor,
    choose(username: string) {
      if (!query) return;
      const next = chooseMention(text, query, username);
      onText(next.text);
      setChosen([...chosen, username]);
      setCursor(next.cursor);
      setGoTo({ at: next.cursor });
    },
  };
}

const colored = ({ text, isMention }: { text: string; isMention: boolean }) =>
  isMention ? { text, color: colors.blue[600] } : { text };
