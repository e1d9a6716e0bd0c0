import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { UserStore } from '../../../../core/session/UserStore';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { openSlice, openSliceCreation } from '../../../slices/domain/openSlice';
import { sampleSlice } from './sampleSlice';

/** Pages of the app, to be looked at without the way that leads there. */
const entries = {
  'Create slice': () => openSliceCreation(sampleSlice.circleId),
  'Slice details': () => openSlice(sampleSlice),
};

export default function FeaturesIndexPage() {
  const { user } = useStore(locate(UserStore));
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText="Features index" />
      <ScrollView contentContainerStyle={styles.column}>
        <OmbrelText variant="regular16" style={styles.user}>
          User: {user.username}
        </OmbrelText>
        {Object.entries(entries).map(([title, open]) => (
          <OmbrelTextButton key={title} title={title} textStyle={styles.entry} onTap={() => void open()} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { ...readingColumn, padding: 32 },
  user: { textAlign: 'center', marginBottom: 16 },
  entry: { fontSize: 16, lineHeight: 20, color: colors.blue[600] },
});
