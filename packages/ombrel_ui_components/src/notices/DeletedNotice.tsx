import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

/** Replaces a deleted post. */
export function DeletedPostNotice() {
  return <DeletedNotice text={useUiTexts().postDeletedMessage} />;
}

/** Replaces a deleted comment. */
export function DeletedCommentNotice() {
  return <DeletedNotice text={useUiTexts().commentDeletedMessage} />;
}

function DeletedNotice({ text }: { text: string }) {
  return (
    <View style={styles.row}>
      <View style={styles.disc}>
        <OmbrelImageAsset name="assets/images/warning_outlined.webp" width={17} />
      </View>
      <OmbrelText variant="regular14" color={colors.grey[600]} style={styles.text}>
        {text}
      </OmbrelText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  disc: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.grey[300],
  },
  text: { flexShrink: 1 },
});
