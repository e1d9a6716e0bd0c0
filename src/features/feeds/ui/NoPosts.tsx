import { StyleSheet, View } from 'react-native';
import { RefreshableScrollView } from 'ombrel_ui_components/src/lists/RefreshableScrollView';
import { NotLoadedNotice } from 'ombrel_ui_components/src/notices/NotLoadedNotice';
import { OutlinedNotice } from 'ombrel_ui_components/src/notices/OutlinedNotice';
import { useStrings } from '../../../localization/strings';

/** Stands in for the first post. `onRetry` is for a feed that didn't come, rather than an empty one. */
export function NoPosts({ onRetry }: { onRetry?: () => void }) {
  const { noPostsYet } = useStrings();
  return (
    <RefreshableScrollView>
      <View style={styles.middle}>
        {onRetry ? <NotLoadedNotice onRetry={onRetry} /> : <OutlinedNotice title={noPostsYet} />}
      </View>
    </RefreshableScrollView>
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
