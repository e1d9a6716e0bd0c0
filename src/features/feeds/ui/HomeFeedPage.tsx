import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DefaultSystemBarsStyle } from 'ombrel_ui_components/src/bars/SystemBarsStyle';
import { OmbrelRefreshable } from 'ombrel_ui_components/src/lists/OmbrelRefreshable';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { preloadPages } from '../../../core/navigation/pages';
import { useTabTapped } from '../../../core/navigation/useTabTapped';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStore } from '../../../core/state/useStore';
import { preloadComposer } from '../../posts/domain/openComposer';
import { openViewer } from '../../posts/domain/openViewer';
import { PostPager } from '../../posts/ui/shared/PostPager';
import { UploadTiles } from '../../posts/ui/shared/uploads/UploadTiles';
import { HomeFeedPresenter } from './HomeFeedPresenter';
import { HomeHeader, homeHeaderHeight } from './HomeHeader';
import { NoPosts } from './NoPosts';

/** The first tab: new posts for the signed-in user, one per screen. */
export function HomeFeedPage() {
  const [{ isRefreshing }, presenter] = usePresenter(HomeFeedPresenter);
  const { feed } = presenter;
  const { status, list } = useStore(feed.rows);
  const hasFailed = status === 'failed';
  const isEmpty = list.items.length === 0 && (status === 'loaded' || hasFailed);
  const { top } = useSafeAreaInsets();
  useTabTapped('feed', (wasInFront) => wasInFront && presenter.tapTab());
  useEffect(() => {
    const preloadTimer = setTimeout(() => {
      preloadPages('Post', 'PostViewer', 'CircleDetails', 'PublicProfile');
      preloadComposer();
    }, 2000);
    return () => clearTimeout(preloadTimer);
  }, []);
  return (
    <DefaultSystemBarsStyle>
      <View style={styles.page}>
        <OmbrelRefreshable
          onRefresh={presenter.refresh}
          isRefreshing={isRefreshing}
          displacement={top}
          hasButtonInBar
        >
          <HomeHeader />
          {isEmpty ? (
            <NoPosts onRetry={hasFailed ? () => void feed.loadMore() : undefined} />
          ) : (
            <PostPager
              posts={feed}
              shownIn="feed"
              topInset={top + homeHeaderHeight}
              onOpen={() => void openViewer(feed, 'feed')}
            />
          )}
          <UploadTiles
            top={top + homeHeaderHeight + 8}
            onOpen={(postId) => void feed.reloadWithPostOnTop(postId)}
          />
        </OmbrelRefreshable>
      </View>
    </DefaultSystemBarsStyle>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.grey[100] } });
