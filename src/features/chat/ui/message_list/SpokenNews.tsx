import { useEffect, useState } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, View } from 'react-native';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { useStrings } from '../../../../localization/strings';
import type { ChatMessageListItem } from '../../domain/open_chat/messageRows';
import { messagePreviewText } from '../message/messagePreviewText';

/** Tells screen readers what others write while the chat is open. Nobody sees it. */
export function SpokenNews({ newest }: { newest?: ChatMessageListItem }) {
  const [openedAt] = useState(Date.now);
  const texts = useStrings();
  const isNews = newest && !newest.isMine && Date.parse(newest.message.createdAt) > openedAt;
  const text = isNews
    ? `@${newest.message.author.username}: ${messagePreviewText(newest.message, texts)}`
    : '';
  useEffect(() => {
    if (text !== '' && Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
  }, [text, newest?.key]);
  return (
    <View role="log" aria-live="polite" style={styles.unseen}>
      {text !== '' && (
        <OmbrelText key={newest?.key} variant="regular12">
          {text}
        </OmbrelText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', pointerEvents: 'none' },
});
