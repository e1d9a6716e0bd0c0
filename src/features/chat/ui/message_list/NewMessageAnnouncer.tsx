import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { visuallyHidden } from 'ombrel_ui_components/src/focus/visuallyHidden';
import { useIosAnnouncement } from 'ombrel_ui_components/src/focus/useIosAnnouncement';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { useStrings } from '../../../../localization/strings';
import type { ChatMessageListItem } from '../../domain/open_chat/messageRows';
import { screenReaderText } from '../message/screenReaderText';

interface Props {
  rows: readonly ChatMessageListItem[];
  hasOlder: boolean;
}

/** Only the latest messages are announced: after the device has slept for long, hundreds may arrive at once. */
const maxAnnouncements = 5;
const announcementDuration = 10_000;

/** Announces new messages from others to screen readers. Visually hidden. */
export function NewMessageAnnouncer({ rows, hasOlder }: Props) {
  const texts = useStrings();
  const [announcedRows, setAnnouncedRows] = useState<readonly ChatMessageListItem[]>([]);
  // When the last announced message was sent, by the back end's clock. The device's clock may be wrong.
  const lastAnnouncedAt = useRef<number>(undefined);
  useEffect(() => {
    const storedRows = rows.filter(({ message }) => message.id);
    const announcedUntil = lastAnnouncedAt.current;
    if (announcedUntil === undefined) {
      // Before the first load, there are only unsent messages. The first loaded ones aren't new.
      if (storedRows.length > 0 || !hasOlder)
        lastAnnouncedAt.current = Math.max(0, ...storedRows.slice(-1).map(getSentTime));
      return;
    }
    const othersMessages = storedRows.filter(({ isMine }) => !isMine);
    const newMessages = othersMessages
      .slice(-maxAnnouncements)
      .filter((row) => getSentTime(row) > announcedUntil);
    if (newMessages.length === 0) return;
    lastAnnouncedAt.current = getSentTime(newMessages.at(-1)!);
    setAnnouncedRows(newMessages);
  }, [rows, hasOlder]);
  // Remove the announcements after a while. Otherwise screen reader users would find each message twice.
  useEffect(() => {
    if (announcedRows.length === 0) return undefined;
    const removalTimer = setTimeout(() => setAnnouncedRows([]), announcementDuration);
    return () => clearTimeout(removalTimer);
  }, [announcedRows]);

  const lines = announcedRows.map(({ message }) => screenReaderText(message, texts));
  useIosAnnouncement(lines.join('\n'));
  return (
    <View role="log" aria-live="polite" style={visuallyHidden}>
      {announcedRows.map(({ key }, i) => (
        <OmbrelText key={key} variant="regular12">
          {lines[i]}
        </OmbrelText>
      ))}
    </View>
  );
}

const getSentTime = ({ message }: ChatMessageListItem) => Date.parse(message.createdAt);
