import { StyleSheet, View } from 'react-native';
import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { Strings } from '../../../../localization/textTable';
import type { MessageAction } from '../../domain/chatRights';
import { NotSentMark } from '../message_list/NotSentMark';

const menuEntries = (
  texts: Strings,
  mediaCount: number,
): Record<MessageAction, { label: string; icon: ImageName }> => ({
  resend: { label: texts.resendMessage, icon: 'assets/images/reply.webp' },
  reply: { label: texts.reply, icon: 'assets/images/reply.webp' },
  copy: { label: texts.copyText, icon: 'assets/images/copy.webp' },
  save: { label: texts.saveAttachmentsText(mediaCount), icon: 'assets/images/save_attachments.webp' },
  ban: { label: texts.banUserAction, icon: 'assets/images/close.webp' },
  delete: { label: texts.deleteMessageAction, icon: 'assets/images/delete.webp' },
  deleteMultiple: { label: texts.deleteMultipleMessages, icon: 'assets/images/delete.webp' },
  report: { label: texts.reportAction, icon: 'assets/images/report.webp' },
});

interface Props {
  actions: readonly MessageAction[];
  isNotSent: boolean;
  /** How many pictures and videos the message has. */
  mediaCount: number;
  onChoose: (action: MessageAction, label: string) => void;
}

export function MenuEntries({ actions, isNotSent, mediaCount, onChoose }: Props) {
  const texts = useStrings();
  const entries = menuEntries(texts, mediaCount);
  if (actions.length === 0) return null;
  return (
    <View style={styles.panel}>
      {isNotSent && (
        <View style={styles.notSent}>
          <NotSentMark text={texts.messageNotSent} />
        </View>
      )}
      {actions.map((action) => {
        const { label, icon } = entries[action];
        const color = action === 'ban' ? colors.red[600] : colors.blueGrey[600];
        return (
          <OmbrelPressable key={action} onTap={() => onChoose(action, label)} style={styles.entry}>
            <OmbrelImageAsset name={icon} width={16} color={color} />
            <OmbrelText variant="regular16" color={color}>
              {label}
            </OmbrelText>
          </OmbrelPressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingVertical: 8, borderRadius: 20, backgroundColor: colors.grey[100] },
  notSent: {
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 2,
    borderColor: colors.grey[300],
  },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingHorizontal: 16 },
});
