import { Platform } from 'react-native';
import { OmbrelLinkifiedText } from 'ombrel_ui_components/src/text/OmbrelLinkifiedText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openLinkInText } from '../../../../core/navigation/openLinkInText';
import { useStrings } from '../../../../localization/strings';
import type { ChatMessageListItem } from '../../domain/open_chat/messageRows';
import { messagePreviewText } from './messagePreviewText';
import { screenReaderText } from './screenReaderText';

export function MessageText({ item }: { item: ChatMessageListItem }) {
  const { message, isMine, inGroupConversation } = item;
  const color = isMine ? colors.grey[100] : colors.grey[800];
  const texts = useStrings();
  return (
    <OmbrelLinkifiedText
      variant="regular16"
      text={messagePreviewText(message, texts)}
      // Names the author for screen readers if no name is above the text. In browsers, `TouchableMessage` does this.
      aria-label={
        Platform.OS === 'web' || (inGroupConversation && !isMine)
          ? undefined
          : screenReaderText(message, texts)
      }
      color={color}
      linkStyle={{ color }}
      onLinkTap={openLinkInText}
    />
  );
}
