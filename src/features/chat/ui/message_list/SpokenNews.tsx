import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { visuallyHidden } from 'ombrel_ui_components/src/focus/visuallyHidden';
import { useSaidOnIphones } from 'ombrel_ui_components/src/focus/useSaidOnIphones';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { useStrings } from '../../../../localization/strings';
import type { ChatMessageListItem } from '../../domain/open_chat/messageRows';
import { spokenLine } from '../message/spokenLine';

interface Props {
  rows: readonly ChatMessageListItem[];
  hasOlder: boolean;
}

/** After a long sleep there may be hundreds. */
const mostAtOnce = 5;
const toldWithin = 10_000;

/** Tells screen readers what others write while the chat is open. Nobody sees it. */
export function SpokenNews({ rows, hasOlder }: Props) {
  const texts = useStrings();
  const [news, setNews] = useState<readonly ChatMessageListItem[]>([]);
  // By the back end's clock alone: a device's may be wrong.
  const toldUntil = useRef<number>(undefined);
  useEffect(() => {
    const stored = rows.filter(({ message }) => message.id);
    const until = toldUntil.current;
    if (until === undefined) {
      // Until they come in, only what wasn't sent may stand there. What comes in then is no news.
      if (stored.length > 0 || !hasOlder) toldUntil.current = Math.max(0, ...stored.slice(-1).map(sentAt));
      return;
    }
    const theirs = stored.filter(({ isMine }) => !isMine);
    const come = theirs.slice(-mostAtOnce).filter((row) => sentAt(row) > until);
    if (come.length === 0) return;
    toldUntil.current = sentAt(come.at(-1)!);
    setNews(come);
  }, [rows, hasOlder]);
  // Whoever goes on reading would come upon each message twice.
  useEffect(() => {
    if (news.length === 0) return undefined;
    const forget = setTimeout(() => setNews([]), toldWithin);
    return () => clearTimeout(forget);
  }, [news]);

  const lines = news.map(({ message }) => spokenLine(message, texts));
  useSaidOnIphones(lines.join('\n'));
  return (
    <View role="log" aria-live="polite" style={visuallyHidden}>
      {news.map(({ key }, i) => (
        <OmbrelText key={key} variant="regular12">
          {lines[i]}
        </OmbrelText>
      ))}
    </View>
  );
}

const sentAt = ({ message }: ChatMessageListItem) => Date.parse(message.createdAt);
