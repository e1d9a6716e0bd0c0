import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = { onCompose: () => void; onPickImage: () => void };

/** Looks like a text field for a comment, but only opens the actual one. */
export function CommentEntryBar({ onCompose, onPickImage }: Props) {
  const { leaveACommentHint, addPictureLabel } = useUiTexts();
  return (
    <View style={styles.row}>
      <OmbrelPressable label={addPictureLabel} hitSlop={7} onTap={onPickImage}>
        <OmbrelImageAsset name="assets/images/gallery_icon.webp" width={30} />
      </OmbrelPressable>
      <OmbrelPressable onTap={onCompose} style={styles.field}>
        <OmbrelText variant="regular14" color={colors.blueGrey[600]} numberOfLines={1} style={styles.hint}>
          {leaveACommentHint}
        </OmbrelText>
        <OmbrelImageAsset name="assets/images/smiley.webp" width={24} color={colors.blueGrey[600]} />
      </OmbrelPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 20,
    paddingRight: 12,
    paddingVertical: 12,
    borderRadius: 24,
    backgroundColor: '#F2F3F5',
  },
  hint: { flex: 1 },
});
