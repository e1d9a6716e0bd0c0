import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = { title: string; body: string; footer: ReactNode };

/** A message in the middle of a page, with a footer for actions. */
export function MessageWithFooterLayout({ title, body, footer }: Props) {
  return (
    <View style={styles.page}>
      <View style={styles.middle}>
        <OmbrelText variant="bold22" role="heading" style={styles.text}>
          {title}
        </OmbrelText>
        <OmbrelText variant="regular14" color={colors.grey[600]} style={styles.text}>
          {body}
        </OmbrelText>
      </View>
      {footer}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  middle: { flex: 1, justifyContent: 'center', gap: 20 },
  text: { textAlign: 'center' },
});
