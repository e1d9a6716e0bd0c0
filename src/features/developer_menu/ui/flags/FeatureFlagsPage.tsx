import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelSwitch } from 'ombrel_ui_components/src/inputs/OmbrelSwitch';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { FeatureFlag } from '../../../../core/feature_flags/featureFlags';
import { useFeature } from '../../../../core/feature_flags/useFeature';
import { flagDescriptions } from './flagDescriptions';
import { toggleFeature } from './toggleFeature';

const flags = Object.keys(flagDescriptions) as FeatureFlag[];

/** Switches features on and off while the app runs. */
export default function FeatureFlagsPage() {
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText="Feature flags" />
      <ScrollView contentContainerStyle={styles.column}>
        {flags.map((flag) => (
          <FlagRow key={flag} flag={flag} />
        ))}
      </ScrollView>
    </View>
  );
}

const FlagRow = ({ flag }: { flag: FeatureFlag }) => (
  <OmbrelListTile
    title={flag}
    titleMaxLines={2}
    subtitle={flagDescriptions[flag]}
    subtitleMaxLines={3}
    subtitleStyle={styles.description}
    height={64}
    trailing={<OmbrelSwitch label={flag} value={useFeature(flag)} onChanged={() => toggleFeature(flag)} />}
  />
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { ...readingColumn, paddingVertical: 8 },
  description: { fontSize: 14, lineHeight: 18, color: colors.blueGrey[700] },
});
