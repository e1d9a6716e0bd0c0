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

/** Only the latest messages are announced: after the device has slept for long, hundreds may arrive at once. */
const mostAtOnce = 5;
const toldWithin = 10_000;

/** Announces new messages from others to screen readers. Visually hidden. */
export function SpokenNews({ rows, hasOlder }: Props) {
  const texts = useStrings();
  const [news, setNews] = useState<readonly ChatMessageListItem[]>([]);
  // When the last announced message was sent, by the back end's clock. The device's clock may be wrong.
  const toldUntil = useRef<number>(undefined);
  useEffect(() => {
    const stored = rows.filter(({ message }) => message.id);
    const until = toldUntil.current;
    if (until === undefined) {
      // Before the first load, there are only unsent messages. The first loaded ones aren't new.
      if (stored.length > 0 || !hasOlder) toldUntil.current = Math.max(0, ...stored.slice(-1).map(sentAt));
      return;
    }
    const theirs = stored.filter(({ isMine }) => !isMine);
    const come = theirs.slice(-mostAtOnce).filter((row) => sentAt(row) > until);
    if (come.length === 0) return;
    toldUntil.current = sentAt(come.at(-1)!);
    setNews(come);
  }, [rows, hasOlder]);
  // Remove the announcements after a while. Otherwise screen reader users would find each message twice.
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
