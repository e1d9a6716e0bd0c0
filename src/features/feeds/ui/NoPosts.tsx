import { StyleSheet, View } from 'react-native';
import { RefreshableScrollView } from 'ombrel_ui_components/src/lists/RefreshableScrollView';
import { EmptyFeedCard } from 'ombrel_ui_components/src/notices/EmptyFeedCard';
import { NotLoadedNotice } from 'ombrel_ui_components/src/notices/NotLoadedNotice';
import { openComposer } from '../../posts/domain/openComposer';

/** Shown instead of posts if the feed is empty or, with `onRetry`, if it couldn't be loaded. */
export function NoPosts({ onRetry }: { onRetry?: () => void }) {
  return (
    <RefreshableScrollView>
      <View style={styles.middle}>
        {onRetry ? (
          <NotLoadedNotice onRetry={onRetry} />
        ) : (
          <EmptyFeedCard onPost={() => void openComposer()} />
        )}
      </View>
    </RefreshableScrollView>
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
