import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = { title?: string; text?: string; /** At the right of the title. */ titleAction?: ReactNode };

/** What a sheet is about: its title and a line or two below it. */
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
  // Browsers give a long word all of its width otherwise, and it runs over the sheet's edge.
  title: { flex: 1, minWidth: 0 },
});
