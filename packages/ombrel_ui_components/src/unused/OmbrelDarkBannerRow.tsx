import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { OmbrelText } from '../text/OmbrelText';

type Props = { title: string; detail: string; onTap: () => void };

/** A dark banner at the right edge of the screen that opens another page. */
export function OmbrelDarkBannerRow({ title, detail, onTap }: Props) {
  return (
    <OmbrelPressable onTap={onTap} style={styles.row}>
      <View style={styles.texts}>
        <OmbrelText variant="semiBold16" color="#F7F7FC">
          {title}
        </OmbrelText>
        <OmbrelText variant="semiBold16" color="#F7F7FC">
          {detail}
        </OmbrelText>
      </View>
      <OmbrelImageAsset name="assets/images/arrow_right.webp" width={20} color="#F7F7FC" />
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderTopLeftRadius: 16,
    borderBottomLeftRadius: 16,
    backgroundColor: '#2E343A',
  },
  texts: { flexShrink: 1, flexGrow: 1, gap: 2 },
});
