import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { unseen } from 'ombrel_ui_components/src/focus/unseen';
import { useSaidOnIphones } from 'ombrel_ui_components/src/focus/useSaidOnIphones';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { useStrings } from '../../../../localization/strings';
import type { Strings } from '../../../../localization/textTable';
import type { ChatMessage } from '../../domain/chatMessage';
import type { ChatMessageListItem } from '../../domain/open_chat/messageRows';
import { messagePreviewText } from '../message/messagePreviewText';

interface Props {
  rows: readonly ChatMessageListItem[];
  /** Until then older messages come in, which are no news. */
  isLoaded: boolean;
}

/** After a long sleep there may be hundreds. */
const mostAtOnce = 5;
const toldWithin = 10_000;

/** Tells screen readers what others write while the chat is open. Nobody sees it. */
export function SpokenNews({ rows, isLoaded }: Props) {
  const texts = useStrings();
  const [news, setNews] = useState<readonly ChatMessageListItem[]>([]);
  // By the back end's clock alone: a device's may be wrong.
  const toldUntil = useRef<number>(undefined);
  useEffect(() => {
    if (!isLoaded) return;
    const theirs = rows.filter(({ isMine }) => !isMine);
    const until = toldUntil.current;
    toldUntil.current = Math.max(until ?? 0, ...theirs.slice(-1).map(sentAt));
    if (until === undefined) return;
    const come = theirs.slice(-mostAtOnce).filter((row) => sentAt(row) > until);
    if (come.length > 0) setNews(come);
  }, [rows, isLoaded]);
  // Whoever goes on reading would come upon each message twice.
  useEffect(() => {
    if (news.length === 0) return undefined;
    const forget = setTimeout(() => setNews([]), toldWithin);
    return () => clearTimeout(forget);
  }, [news]);

  const lines = news.map(({ message }) => spokenLine(message, texts));
  useSaidOnIphones(lines.join('\n'));
  return (
    <View role="log" aria-live="polite" style={unseen}>
      {news.map(({ key }, i) => (
        <OmbrelText key={key} variant="regular12">
          {lines[i]}
        </OmbrelText>
      ))}
    </View>
  );
}

/** Words and posts need the name of who sent them; what else there is brings it along. */
function spokenLine(message: ChatMessage, texts: Strings): string {
  const isPost = message.component?.type === 'POST';
  const words = message.content || (isPost ? texts.postLabel : '');
  return words ? `@${message.author.username}: ${words}` : messagePreviewText(message, texts);
}

const sentAt = ({ message }: ChatMessageListItem) => Date.parse(message.createdAt);
