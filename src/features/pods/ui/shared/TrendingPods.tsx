import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { SectionHeader } from 'ombrel_ui_components/src/rows/SectionHeader';
import { OmbrelTag } from 'ombrel_ui_components/src/signs/OmbrelTag';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { HorizontalPodList } from './HorizontalPodList';
import { TrendingPodsPresenter } from './TrendingPodsPresenter';

/** The pods that run in the most circles, with a link to all others. */
export default function TrendingPods() {
  const [{ pods }, presenter] = usePresenter(TrendingPodsPresenter);
  const texts = useStrings();
  return (
    <View style={styles.section}>
      <SectionHeader
        icon={<OmbrelImageAsset name="assets/images/pod_robot.webp" width={24} />}
        title={texts.trendingPods}
        badge={
          <OmbrelTag text={texts.newPodTag} backgroundColor={colors.purple[500]} textStyle={styles.new} />
        }
        action={{ label: texts.viewAll, onTap: presenter.viewAll }}
      />
      <OmbrelText variant="regular14" color={colors.blueGrey[600]} style={styles.text}>
        {texts.discoverPodsDescription}
      </OmbrelText>
      <HorizontalPodList pods={pods} onLoadMore={presenter.loadMore} onOpen={presenter.open} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingBottom: 16 },
  new: { fontSize: 12, lineHeight: 14 },
  text: { paddingHorizontal: 24, paddingBottom: 12 },
});
