import { StyleSheet, View } from 'react-native';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { RefreshButton } from 'ombrel_ui_components/src/lists/RefreshButton';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import { PostThread } from '../../../comments/ui/shared/PostThread';
import type { Post } from '../../domain/post';

/** The comments next to a full-screen video. */
export default function FullScreenVideoComments({ post, onClose }: { post: Post; onClose: () => void }) {
  const { commentsCapitalised, closeAction } = useStrings();
  const header = (
    <View style={styles.header}>
      <OmbrelText variant="medium18" role="heading" style={styles.title}>
        {commentsCapitalised}
      </OmbrelText>
      <RefreshButton />
      <OmbrelIconButton
        label={closeAction}
        style="minimal"
        asset="assets/images/close.webp"
        iconColor={colors.grey[900]}
        onTap={onClose}
      />
    </View>
  );
  return (
    <View style={styles.side}>
      <PostThread post={post} bar={header} isSideColumn />
    </View>
  );
}

const styles = StyleSheet.create({
  side: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: 16 },
  title: { flex: 1 },
});
