import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = { title?: string; text?: string; /** At the right of the title. */ titleAction?: ReactNode };

/** The title of a sheet, with a short text below it. */
export function SheetText({ title, text, titleAction }: Props) {
  if (!title && !text) return null;
  return (
    <View style={styles.texts}>
      {title !== undefined && (
        <View style={styles.head}>
          <OmbrelText variant="medium19" role="heading" style={styles.title}>
            {title}
          </OmbrelText>
          {titleAction}
        </View>
      )}
      {text !== undefined && text !== '' && (
        <OmbrelText variant="light14" color={colors.grey[600]}>
          {text}
        </OmbrelText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  // Without `minWidth`, browsers let a long word run over the sheet's edge.
  title: { flex: 1, minWidth: 0 },
});
