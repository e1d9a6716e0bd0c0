import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openLink } from '../../../../core/device/openLink';
import type { ChatAttachment } from '../../domain/chatMessage';
import { PressableInMessage } from './MessageTouch';

/** A document, which opens outside the app. */
export function AttachedFile({ file, isInOwnMessage }: { file: ChatAttachment; isInOwnMessage: boolean }) {
  const { url, filename, size } = file;
  const name = `${filename
    .split('/')
    .at(-1)!
    .replace(/\.pdf$/i, '')}.pdf`;
  const color = isInOwnMessage ? colors.grey[100] : colors.grey[800];
  return (
    <PressableInMessage role="link" onTap={() => openLink(url)} style={styles.file}>
      <View style={styles.icon}>
        <OmbrelImageAsset name="assets/images/paper.webp" width={20} />
      </View>
      <View style={styles.texts}>
        <OmbrelText variant="bold16" color={color} numberOfLines={2}>
          {name}
        </OmbrelText>
        <OmbrelText variant="regular14" color={color} style={styles.size}>
          {Math.max(0.01, Math.round((size / 2 ** 20) * 100) / 100)} MB
        </OmbrelText>
      </View>
    </PressableInMessage>
  );
}

const styles = StyleSheet.create({
  file: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { padding: 10, borderRadius: 100, backgroundColor: colors.grey[200] },
  texts: { flexShrink: 1, gap: 2 },
  size: { opacity: 0.7 },
});
