import { StyleSheet } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { PostHeader } from 'ombrel_ui_components/src/posts/PostHeader';
import { postOverlayTheme, type PostOverlayTheme } from 'ombrel_ui_components/src/posts/postShapes';
import { AuthorLine } from 'ombrel_ui_components/src/rows/AuthorLine';
import { VerifiedMark } from 'ombrel_ui_components/src/signs/VerifiedMark';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { strongTextShadow } from 'ombrel_ui_components/src/theme/textShadows';
import { useStrings } from '../../../../localization/strings';
import { useTimeAgo } from '../../../../localization/useTimeAgo';
import { useIsFollowing } from '../../../profiles/domain/FollowStore';
import { useFollowableUser } from '../../../profiles/domain/PeopleStore';
import type { Post } from '../../domain/post';
import type { PostPresenter } from '../shared/PostPresenter';

type Props = {
  post: Post;
  presenter: Pick<PostPresenter, 'follow' | 'openAuthor'>;
  /** Defaults to the theme that suits the post. */
  overlay?: PostOverlayTheme;
  /** Shows the author on one line, like a picture credit. */
  isCredit?: boolean;
};

/** A post's author, with a follow button if the user doesn't follow them yet. */
export function PostAuthor({ post, presenter, overlay = postOverlayTheme(post), isCredit }: Props) {
  const texts = useStrings();
  const isFollowing = useIsFollowing(post.author.id);
  const isBlocked = useFollowableUser(post.author.id)?.isBlocked;
  const time = useTimeAgo(post.createdAt);
  const isLight = overlay === 'light';
  const color = isLight ? colors.grey[100] : colors.blue[600];
  return (
    <PlainView style={styles.row}>
      {isCredit ? (
        <AuthorLine
          name={`@${post.author.username}`}
          avatar={<PersonAvatar person={post.author} size={21} />}
          nameBadge={post.author.isVerified && <VerifiedMark size={14} />}
          nameColor={color}
          subtitle={time}
          subtitleColor="#FFFFFFE6"
          textShadow={strongTextShadow}
          sideBySide
          onTap={presenter.openAuthor}
          style={styles.header}
        />
      ) : (
        <PostHeader
          post={post}
          time={time}
          overlay={overlay}
          onAuthorTap={presenter.openAuthor}
          style={styles.header}
        />
      )}
      {isFollowing === false && !isBlocked && (
        <OmbrelButton
          title={texts.followAction}
          style="outlined"
          contentColor={color}
          titleStyle={isLight && strongTextShadow}
          padding={followPadding}
          onTap={presenter.follow}
        />
      )}
    </PlainView>
  );
}

const followPadding = { left: 12, top: 5, right: 12, bottom: 5 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  header: { flexShrink: 1 },
});
