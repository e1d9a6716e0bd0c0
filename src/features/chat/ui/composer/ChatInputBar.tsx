import { useRef, type ComponentRef } from 'react';
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { ReplyBar } from 'ombrel_ui_components/src/comments/ReplyBar';
import { growingField } from 'ombrel_ui_components/src/inputs/growingField';
import { HighlightingTextInput } from 'ombrel_ui_components/src/inputs/HighlightingTextInput';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useFeature } from '../../../../core/feature_flags/useFeature';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import type { MediaPicker } from '../../../media/ui/shared/MediaPicker';
import { MediaPickerView } from '../../../media/ui/shared/MediaPickerView';
import type { Chat } from '../../domain/chat';
import { isDraftEmpty } from '../../domain/chatMessage';
import type { ChatMessagesService } from '../../domain/open_chat/ChatMessagesService';
import { messagePreviewText } from '../message/messagePreviewText';
import { useMentions } from '../shared/useMentions';
import { DraftAttachments } from './DraftAttachments';
import { MentionSuggestions } from './MentionSuggestions';

interface Props {
  chat: Chat;
  messages: ChatMessagesService;
  canAttach: boolean;
  /** While its panel is open. */
  picker?: MediaPicker;
  onAttach: () => void;
  onClosePicker: () => void;
  onSend: () => void;
}

/** Where a message is written. What is written lies in `messages`, and is still there when the user comes back. */
export function ChatInputBar(props: Props) {
  const { chat, messages, canAttach, picker, onAttach, onClosePicker, onSend } = props;
  const draft = useStore(messages.draft);
  const { text, attachments, repliedTo } = draft;
  const texts = useStrings();
  const { bottom } = useSafeAreaInsets();
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const change = (changes: Partial<typeof draft>) =>
    messages.draft.publish({ ...messages.draft.value, ...changes });
  const mentions = useMentions(field, text, (next) => change({ text: next }));
  const send = () => {
    onSend();
    field.current?.focus();
  };
  const attachesFiles = useFeature('chatInputAttachmentEnabled');
  const picksNatively = useFeature('attachmentNativePicker');
  const canMention = useFeature('mentionUserInChatEnabled');
  return (
    <>
      {chat.chatType === 'GROUP' && canMention && (
        <MentionSuggestions chatId={chat.id} name={mentions.name} onChoose={mentions.choose} />
      )}
      <View style={[styles.panel, { paddingBottom: 15 + (picker ? 0 : bottom) }]}>
        {repliedTo && (
          <ReplyBar
            replyTo={{ author: repliedTo.author, text: messagePreviewText(repliedTo, texts) }}
            onClose={() => change({ repliedTo: undefined })}
          />
        )}
        <View style={styles.row}>
          {(attachesFiles || picksNatively) && (
            <OmbrelIconButton
              label={texts.attachLabel}
              asset="assets/images/paper_clip.webp"
              backgroundColor="transparent"
              iconColor={canAttach ? colors.grey[600] : `${colors.grey[600]}80`}
              onTap={() => {
                Keyboard.dismiss();
                onAttach();
              }}
            />
          )}
          <View style={styles.box}>
            <DraftAttachments
              attachments={attachments}
              onRemove={(removed) => change({ attachments: attachments.filter((one) => one !== removed) })}
            />
            <HighlightingTextInput
              ref={field}
              label={texts.writeAMessage}
              hint={texts.writeAMessage}
              hintColor={colors.grey[600]}
              value={text}
              pieces={mentions.pieces}
              onChangeText={(next) => change({ text: next })}
              onSelectionChange={({ nativeEvent }) => mentions.moveCursor(nativeEvent.selection.end)}
              multiline
              returnKeyType="send"
              submitBehavior="submit"
              onSubmitEditing={send}
              // There is no room for both.
              onFocus={onClosePicker}
              style={[styles.field, growingField]}
            />
          </View>
          <OmbrelIconButton
            label={texts.sendAction}
            asset="assets/images/send.webp"
            backgroundColor={isDraftEmpty(draft) ? `${colors.blue[600]}66` : colors.blue[600]}
            onTap={send}
          />
        </View>
      </View>
      {picker && (
        <MediaPickerView picker={picker} chosen={attachments.map(({ url }) => url)} onClose={onClosePicker} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  panel: {
    paddingHorizontal: 20,
    paddingTop: 15,
    gap: 12,
    borderTopLeftRadius: 40,
    borderTopRightRadius: 40,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: colors.grey[300],
    backgroundColor: colors.grey[100],
  },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  box: { flex: 1, borderRadius: 12, backgroundColor: `${colors.blue[800]}0D` },
  field: {
    flex: 0,
    maxHeight: 5 * 19.2 + 2 * 10.4,
    paddingHorizontal: 16,
    paddingVertical: 0,
    // Long texts would scroll into a padding.
    borderColor: 'transparent',
    borderTopWidth: 10.4,
    borderBottomWidth: 10.4,
  },
});
