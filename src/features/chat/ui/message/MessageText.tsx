import { OmbrelLinkifiedText } from 'ombrel_ui_components/src/text/OmbrelLinkifiedText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openWrittenLink } from '../../../../core/navigation/openWrittenLink';
import { useStrings } from '../../../../localization/strings';
import type { ChatMessageListItem } from '../../domain/open_chat/messageRows';
import { messagePreviewText } from './messagePreviewText';

export function MessageText({ item: { message, isMine } }: { item: ChatMessageListItem }) {
  const color = isMine ? colors.grey[100] : colors.grey[800];
  return (
    <OmbrelLinkifiedText
      variant="regular16"
      text={messagePreviewText(message, useStrings())}
      color={color}
      linkStyle={{ color }}
      onLinkTap={openWrittenLink}
    />
  );
}
