import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelIconButton } from '../buttons/OmbrelIconButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

/** Focuses the text in browsers. Otherwise the arrow keys would scroll the list around it. */
const focusable = Platform.OS === 'web' && {
  tabIndex: 0 as const,
  ref: (text: unknown) => (text as HTMLElement | null)?.focus({ preventScroll: true }),
};

/** A long, scrollable text with a button to close it. */
export function FullTextReader({ text, onCollapse }: { text: string; onCollapse: () => void }) {
  const { seeLess } = useUiTexts();
  return (
    <View style={styles.page}>
      <ScrollView {...focusable} contentContainerStyle={styles.text}>
        <OmbrelText variant="regular18" selectable>
          {text}
        </OmbrelText>
      </ScrollView>
      <View style={styles.button}>
        <OmbrelIconButton
          label={seeLess}
          asset="assets/images/compress.webp"
          size={50}
          iconSize={22}
          backgroundColor={colors.grey[900]}
          onTap={onCollapse}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // The text starts below the button.
  text: { padding: 24, paddingTop: 74 },
  button: { position: 'absolute', top: 12, right: 12 },
});
