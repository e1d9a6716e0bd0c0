import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelIconButton } from '../buttons/OmbrelIconButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import type { CommentSummary } from './commentShapes';

type Props = { replyTo: Pick<CommentSummary, 'author' | 'text'>; onClose: () => void };

/** Shown above the text field while the user is replying to a comment. */
export function ReplyBar({ replyTo: { author, text }, onClose }: Props) {
  const texts = useUiTexts();
  return (
    <View style={styles.bar}>
      <OmbrelImageAsset
        name="assets/images/reply.webp"
        width={18}
        color={colors.blueGrey[600]}
        style={styles.pale}
      />
      <View style={styles.line} />
      <View style={styles.texts}>
        <OmbrelText variant="regular14" color="#00000099" numberOfLines={2}>
          {texts.replyTo(`@${author.username}`)}
        </OmbrelText>
        <OmbrelText variant="light14" color="#00000099" numberOfLines={2}>
          {text}
        </OmbrelText>
      </View>
      <OmbrelIconButton
        label={texts.closeAction}
        style="minimal"
        asset="assets/images/close.webp"
        iconSize={18}
        iconColor={colors.blueGrey[600]}
        onTap={onClose}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12, gap: 12 },
  pale: { opacity: 0.5 },
  line: {
    width: 1.5,
    minHeight: 32,
    alignSelf: 'stretch',
    marginVertical: 2.5,
    backgroundColor: colors.blue[600],
  },
  texts: { flex: 1, gap: 1 },
});
