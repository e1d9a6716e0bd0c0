import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DefaultSystemBarsStyle } from 'ombrel_ui_components/src/bars/SystemBarsStyle';
import { OmbrelRefreshable } from 'ombrel_ui_components/src/lists/OmbrelRefreshable';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { preparePages } from '../../../core/navigation/pages';
import { useTabTappedAgain } from '../../../core/navigation/useTabTappedAgain';
import { tellByToast } from '../../../core/overlays/tellFailure';
import { useStore } from '../../../core/state/useStore';
import { locate } from '../../../dependency_injection/locator';
import { openViewer } from '../../posts/domain/openViewer';
import { PostPager } from '../../posts/ui/shared/PostPager';
import { UploadTiles } from '../../posts/ui/shared/uploads/UploadTiles';
import { HomeFeed } from '../domain/HomeFeed';
import { HomeHeader, homeHeaderHeight } from './HomeHeader';
import { NoPosts } from './NoPosts';

/** The first tab: what is new for the signed-in person, one post to a screen. */
export function HomeFeedPage() {
  const feed = locate(HomeFeed);
  const { status, list } = useStore(feed.rows);
  const hasFailed = status === 'failed';
  const isBare = list.items.length === 0 && (status === 'loaded' || hasFailed);
  const { top } = useSafeAreaInsets();
  // Before there is a height to draw posts in.
  useEffect(() => feed.open(), [feed]);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = async () => {
    setIsRefreshing(true);
    await tellByToast(feed.refresh());
    setIsRefreshing(false);
  };
  useTabTappedAgain(() => {
    if (feed.inView.value > 0) feed.show(0);
    else void refresh();
  });
  useEffect(() => {
    const firstPostsAreDrawn = setTimeout(
      preparePages,
      2000,
      'Post',
      'PostViewer',
      'PostComposer',
      'CircleDetails',
    );
    return () => clearTimeout(firstPostsAreDrawn);
  }, []);
  return (
    <DefaultSystemBarsStyle>
      <View style={styles.page}>
        <OmbrelRefreshable onRefresh={refresh} isRefreshing={isRefreshing} displacement={top} hasOwnButton>
          <HomeHeader />
          {isBare ? (
            <NoPosts onRetry={hasFailed ? () => void feed.loadMore() : undefined} />
          ) : (
            <PostPager
              posts={feed}
              place="feed"
              topRoom={top + homeHeaderHeight}
              onOpen={() => void openViewer(feed, 'watch')}
            />
          )}
          <UploadTiles top={top + homeHeaderHeight + 8} onOpen={(postId) => feed.putOnTop(postId)} />
        </OmbrelRefreshable>
      </View>
    </DefaultSystemBarsStyle>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.grey[100] } });
