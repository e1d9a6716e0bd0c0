import { StyleSheet } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { ChatMessageListItem } from '../../domain/open_chat/messageRows';

interface Props {
  item: ChatMessageListItem;
  /** True outside a bubble. White reactions would be invisible there. */
  isOutsideBubble?: boolean;
}

export function MessageReactions({ item: { message, isMine }, isOutsideBubble = false }: Props) {
  const reactions = message.reactions.filter(({ count }) => count > 0);
  if (reactions.length === 0) return null;
  return (
    <PlainView style={styles.row}>
      {reactions.map(({ reaction, count, hasReacted }) => {
        const reactionColors =
          isMine && !isOutsideBubble
            ? colorsOnOwnBubble(hasReacted)
            : colorsOnLightBackground(hasReacted, isOutsideBubble);
        return (
          <PlainView key={reaction} style={[styles.pill, { backgroundColor: reactionColors.pill }]}>
            <OmbrelText variant="regular14">{reaction}</OmbrelText>
            <OmbrelText variant="medium14" color={reactionColors.count}>
              {count}
            </OmbrelText>
          </PlainView>
        );
      })}
    </PlainView>
  );
}

const colorsOnOwnBubble = (hasReacted: boolean) =>
  hasReacted
    ? { pill: colors.grey[100], count: colors.grey[900] }
    : { pill: '#00000026', count: colors.grey[100] };

const colorsOnLightBackground = (hasReacted: boolean, isOnPage: boolean) =>
  hasReacted
    ? { pill: colors.blue[600], count: colors.grey[100] }
    : { pill: isOnPage ? colors.blueGrey[300] : colors.grey[100], count: colors.grey[900] };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: 6,
    paddingVertical: 4,
    borderRadius: 10,
  },
});
