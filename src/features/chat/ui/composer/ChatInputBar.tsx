import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { ReplyBar } from 'ombrel_ui_components/src/comments/ReplyBar';
import { growingField } from 'ombrel_ui_components/src/inputs/growingField';
import { HighlightingTextInput } from 'ombrel_ui_components/src/inputs/HighlightingTextInput';
import { placeCursor } from 'ombrel_ui_components/src/inputs/placeCursor';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { keepOwnColors } from 'ombrel_ui_components/src/theme/keepOwnColors';
import { useFeature } from '../../../../core/feature_flags/useFeature';
import type { Id } from '../../../../core/paging';
import type { ObservableStore } from '../../../../core/state/ObservableStore';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { MediaPickerView } from '../../../media/ui/shared/MediaPickerView';
import { isDraftEmpty, type ChatMessageDraft } from '../../domain/chatMessage';
import { MentionSearch } from '../../domain/MentionSearch';
import { findCompletion } from '../../domain/mentions';
import { messagePreviewText } from '../message/messagePreviewText';
import { useMentions } from '../shared/useMentions';
import type { AttachmentPanelState } from './AttachmentPanelState';
import { DraftAttachments } from './DraftAttachments';
import { MentionSuggestions } from './MentionSuggestions';

interface Props {
  /** Holds the message being written, also after the page closes. */
  draft: ObservableStore<ChatMessageDraft>;
  autoFocus?: boolean;
  panel: AttachmentPanelState;
  canAttach: boolean;
  /** The group whose members can be mentioned with "@". */
  groupId?: Id;
  /** Undefined while nothing can be sent. */
  onSend?: () => void;
}

export function ChatInputBar({ draft: draftStore, autoFocus, panel, canAttach, groupId, onSend }: Props) {
  const draft = useStore(draftStore);
  const isPanelOpen = useStore(panel);
  const { isWaitingToSend } = useStore(panel.picker);
  const { text, attachments, repliedTo } = draft;
  const texts = useStrings();
  const { bottom } = useSafeAreaInsets();
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const mentions = useMentions(field, text, (newText) => draftStore.change({ text: newText }));
  const [mentionSearch] = useState(() => new MentionSearch({ entityType: 'CHAT', chatID: groupId ?? '' }));
  const previousRepliedTo = useRef(repliedTo);
  useEffect(() => {
    if (autoFocus) focusAtEnd(field.current, draftStore.value);
  }, [autoFocus, draftStore]);
  // Focus the field when the user replies to a message.
  useEffect(() => {
    if (repliedTo && repliedTo !== previousRepliedTo.current) focusAtEnd(field.current, draftStore.value);
    previousRepliedTo.current = repliedTo;
  }, [repliedTo, draftStore]);
  const canSend = onSend && !isWaitingToSend;
  const send = () => {
    onSend?.();
    field.current?.focus();
  };
  const submit = () => {
    const name = findCompletion(mentions.typedName, mentionSearch.suggestions.value);
    if (name !== undefined) mentions.choose(name);
    else if (canSend) send();
  };
  const isPanelEnabled = useFeature('chatInputAttachmentEnabled');
  const isNativePickerEnabled = useFeature('attachmentNativePicker');
  const canMention = useFeature('mentionUserInChatEnabled');
  const paperClipColor = isPanelOpen
    ? colors.blue[600]
    : canAttach
      ? colors.grey[600]
      : `${colors.grey[600]}80`;
  return (
    <>
      {groupId !== undefined && canMention && (
        <MentionSuggestions search={mentionSearch} name={mentions.typedName} onChoose={mentions.choose} />
      )}
      <View style={[styles.panel, { paddingBottom: 15 + (isPanelOpen ? 0 : bottom) }]}>
        {repliedTo && (
          <ReplyBar
            replyTo={{ author: repliedTo.author, text: messagePreviewText(repliedTo, texts) }}
            onClose={() => draftStore.change({ repliedTo: undefined })}
          />
        )}
        <View style={styles.row}>
          {(isPanelEnabled || isNativePickerEnabled) && (
            <OmbrelIconButton
              label={texts.attachLabel}
              asset="assets/images/paper_clip.webp"
              backgroundColor="transparent"
              iconColor={paperClipColor}
              onTap={() => {
                Keyboard.dismiss();
                void panel.toggle(canAttach);
              }}
            />
          )}
          <View style={styles.box}>
            <DraftAttachments
              attachments={attachments}
              onRemove={(removed) =>
                draftStore.change({ attachments: attachments.filter((attachment) => attachment !== removed) })
              }
            />
            <HighlightingTextInput
              ref={field}
              // On iPhones, the page isn't on the screen yet when it renders: only `autoFocus` focuses the field then.
              autoFocus={autoFocus}
              label={texts.writeAMessage}
              hint={texts.writeAMessage}
              hintColor={colors.grey[600]}
              value={text}
              pieces={mentions.pieces}
              onChangeText={(newText) => draftStore.change({ text: newText })}
              onSelectionChange={({ nativeEvent }) => mentions.moveCursor(nativeEvent.selection.end)}
              multiline
              returnKeyType="send"
              submitBehavior="submit"
              onSubmitEditing={onSend && submit}
              // The panel and the keyboard don't both fit.
              onFocus={panel.close}
              style={[styles.field, growingField]}
            />
          </View>
          <OmbrelIconButton
            label={texts.sendAction}
            asset="assets/images/send.webp"
            backgroundColor={!onSend || isDraftEmpty(draft) ? `${colors.blue[600]}66` : colors.blue[600]}
            busy={isWaitingToSend}
            onTap={canSend ? send : undefined}
          />
        </View>
      </View>
      {isPanelOpen && (
        <MediaPickerView
          picker={panel.picker}
          attachedUris={attachments.map(({ url }) => url)}
          onClose={panel.close}
        />
      )}
    </>
  );
}

/** Focuses the field with the cursor after the text. By default it would be before the text. */
function focusAtEnd(field: ComponentRef<typeof TextInput> | null, { text }: ChatMessageDraft) {
  if (field) placeCursor(field, text.length);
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
  box: { ...keepOwnColors, flex: 1, borderRadius: 12, backgroundColor: `${colors.blue[800]}0D` },
  field: {
    ...keepOwnColors,
    flex: 0,
    maxHeight: 5 * 19.2 + 2 * 10.4,
    paddingHorizontal: 16,
    paddingVertical: 0,
    // A transparent border instead of a padding, into which long texts would scroll.
    borderColor: 'transparent',
    borderTopWidth: 10.4,
    borderBottomWidth: 10.4,
  },
});
