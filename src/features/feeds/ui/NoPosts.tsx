import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { RefreshableScrollView } from 'ombrel_ui_components/src/lists/RefreshableScrollView';
import { OutlinedNotice } from 'ombrel_ui_components/src/notices/OutlinedNotice';
import { useStrings } from '../../../localization/strings';

/** Stands in for the first post. `onRetry` is for a feed that didn't come, rather than an empty one. */
export function NoPosts({ onRetry }: { onRetry?: () => void }) {
  const texts = useStrings();
  return (
    <RefreshableScrollView>
      <View style={styles.middle}>
        <OutlinedNotice title={onRetry ? texts.somethingWentWrong : texts.noPostsYet}>
          {onRetry && <OmbrelButton title={texts.tryAgain} onTap={onRetry} />}
        </OutlinedNotice>
      </View>
    </RefreshableScrollView>
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
