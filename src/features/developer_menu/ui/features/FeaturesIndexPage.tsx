import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { UserStore } from '../../../../core/session/UserStore';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { featureEntries } from './featureEntries';

/** Opens any page, sheet or effect of the app directly. */
export default function FeaturesIndexPage() {
  const { user } = useStore(locate(UserStore));
  const { top, bottom } = useSafeAreaInsets();
  const [sample, showSample] = useState<ReactNode>(null);
  return (
    <ScrollView
      style={styles.page}
      testID="entries"
      contentContainerStyle={[styles.column, { paddingTop: top + 32, paddingBottom: bottom + 32 }]}
    >
      <OmbrelText variant="medium19" role="heading" style={centeredText}>
        Features index
      </OmbrelText>
      {user.id !== '' && (
        <OmbrelText variant="regular16" style={styles.user}>
          User: {user.username}
        </OmbrelText>
      )}
      {Object.entries(featureEntries).map(([title, open]) => (
        <OmbrelTextButton
          key={title}
          title={title}
          textStyle={styles.entry}
          onTap={() => void open(showSample)}
        />
      ))}
      {sample}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { ...readingColumn, paddingHorizontal: 32 },
  user: { ...centeredText, marginTop: 8, marginBottom: 24 },
  entry: { fontSize: 16, lineHeight: 20, color: colors.blue[600] },
});
