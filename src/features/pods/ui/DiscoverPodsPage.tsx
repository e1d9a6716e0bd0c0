import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { SectionHeader } from 'ombrel_ui_components/src/rows/SectionHeader';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../core/paging';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { DiscoverSearchButton } from '../../discover/ui/shared/DiscoverSearchButton';
import { openPodDetails } from './details/openPodDetails';
import { DiscoverPodsPresenter } from './DiscoverPodsPresenter';
import { HorizontalPodList } from './shared/HorizontalPodList';

const openDetails = (podId: Id) => void openPodDetails(podId);

/** Trending pods and new ones. */
export default function DiscoverPodsPage() {
  const [{ trendingPods, newPods }, presenter] = usePresenter(DiscoverPodsPresenter);
  const texts = useStrings();
  return (
    <View style={styles.page}>
      <View style={styles.column}>
        <OmbrelAppBar centerTitle={false} titleView={<DiscoverSearchButton />} />
        <ScrollView contentContainerStyle={styles.content}>
          <DiscoverPodsBanner />
          <View>
            <SectionHeader title={texts.trendingPods} />
            <HorizontalPodList
              pods={trendingPods}
              onLoadMore={presenter.loadTrendingPods}
              onOpen={openDetails}
            />
          </View>
          <View>
            <SectionHeader
              title={texts.findYourCategory}
              action={{ label: texts.viewAll, onTap: presenter.openCategories }}
            />
            <PodCategoryNames />
          </View>
          <View>
            <SectionHeader title={texts.exploreNewPods} />
            <HorizontalPodList pods={newPods} onLoadMore={presenter.loadNewPods} onOpen={openDetails} />
          </View>
        </ScrollView>
      </View>
    </View>
  );
}

const DiscoverPodsBanner = () => (
  <View style={styles.banner}>
    <OmbrelImageAsset name="assets/images/pods_back.webp" fit="cover" style={styles.picture} />
    <OmbrelText variant="bold22" role="heading" color={colors.grey[100]} style={styles.bannerText}>
      {useStrings().discoverPods}
    </OmbrelText>
  </View>
);

/** Examples of what pods are about. They are only for show, and aren't the tags that pods can be filtered by. */
const podCategoryNames = [
  'moderation',
  'anime',
  'fun',
  'funny',
  'art',
  'chat',
  'game',
  'gaming',
  'genshin impact',
  'gacha',
  'roblox',
  'roleplay',
  'social',
  'utility',
  'kpop',
  'meme',
  'music',
  'writing',
];

const PodCategoryNames = () => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.names}>
    {podCategoryNames.map((name) => (
      <View key={name} style={styles.name}>
        <OmbrelText variant="regular14" color={colors.grey[800]}>
          {name}
        </OmbrelText>
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { flex: 1, ...readingColumn },
  content: { paddingTop: 16, paddingBottom: 24, gap: 16 },
  banner: {
    height: 80,
    marginHorizontal: 24,
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.purple[700],
    overflow: 'hidden',
  },
  bannerText: { marginHorizontal: 20 },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', opacity: 0.8 },
  names: { gap: 8, paddingHorizontal: 24 },
  name: {
    height: 30,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.grey[400],
    borderRadius: 15,
    backgroundColor: colors.grey[200],
  },
});
