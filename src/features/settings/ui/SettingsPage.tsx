import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelSettingsRow } from 'ombrel_ui_components/src/rows/OmbrelSettingsRow';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../localization/strings';
import { BuildInfoLine } from './BuildInfoLine';
import { confirmSignOut } from './confirmSignOut';
import { RedButton } from './RedButton';
import { settingsEntries } from './settingsEntries';

/** Leads to all that one can settle for oneself, and out. */
export default function SettingsPage() {
  const texts = useStrings();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={texts.settingsLabel} />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
        {settingsEntries(texts).map(({ emoji, title, open }) => (
          <OmbrelSettingsRow key={emoji} emoji={emoji} title={title} onTap={open} />
        ))}
        <View style={styles.end}>
          <RedButton title={texts.signOut} onTap={() => void confirmSignOut()} />
          <BuildInfoLine />
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  content: { ...readingColumn, paddingTop: 4 },
  end: { gap: 32, marginTop: 48 },
});
