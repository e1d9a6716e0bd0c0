import { StyleSheet } from 'react-native';
import { OmbrelSwitch } from 'ombrel_ui_components/src/inputs/OmbrelSwitch';
import { ScrolledPage } from 'ombrel_ui_components/src/layout/ScrolledPage';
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
    <ScrolledPage title="Feature flags" bottomSpace={8} style={styles.content}>
      {flags.map((flag) => (
        <FlagRow key={flag} flag={flag} />
      ))}
    </ScrolledPage>
  );
}

const FlagRow = ({ flag }: { flag: FeatureFlag }) => (
  <OmbrelListTile
    title={flag}
    subtitle={flagDescriptions[flag]}
    subtitleMaxLines={3}
    subtitleStyle={styles.description}
    height={64}
    trailing={<OmbrelSwitch label={flag} value={useFeature(flag)} onChanged={() => toggleFeature(flag)} />}
  />
);

const styles = StyleSheet.create({
  content: { paddingTop: 8 },
  description: { fontSize: 14, lineHeight: 18, color: colors.blueGrey[700] },
});
