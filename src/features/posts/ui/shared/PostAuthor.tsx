import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { PostHeader } from 'ombrel_ui_components/src/posts/PostHeader';
import { postOverlayTheme, type PostOverlayTheme } from 'ombrel_ui_components/src/posts/postShapes';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import { timeAgo } from '../../../../localization/timeAgo';
import { useIsFollowing } from '../../../profiles/domain/useIsFollowing';
import type { Post } from '../../domain/post';

type Props = {
  post: Post;
  onFollow: () => void;
  /** Only where it differs from the one that suits the post. */
  overlay?: PostOverlayTheme;
};

/** Who wrote a post, and a way to follow them for those who don't yet. */
export function PostAuthor({ post, onFollow, overlay = postOverlayTheme(post) }: Props) {
  const texts = useStrings();
  const isFollowing = useIsFollowing(post.author.id);
  const isLight = overlay === 'light';
  const color = isLight ? colors.grey[100] : colors.blue[600];
  return (
    <View style={styles.row}>
      <PostHeader
        post={post}
        time={timeAgo(post.createdAt, texts)}
        overlay={overlay}
        hasShadow={isLight && postOverlayTheme(post) === 'light'}
        style={styles.header}
      />
      {isFollowing === false && (
        <OmbrelButton
          title={texts.followAction}
          style="outlined"
          contentColor={color}
          borderColor={color}
          borderWidth={1}
          padding={followPadding}
          onTap={onFollow}
        />
      )}
    </View>
  );
}

const followPadding = { left: 12, top: 5, right: 12, bottom: 5 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  header: { flexShrink: 1 },
});
