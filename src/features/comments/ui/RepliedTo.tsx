import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommentPreviewRow } from 'ombrel_ui_components/src/comments/CommentPreviewRow';
import { ReplyContextPost } from 'ombrel_ui_components/src/comments/ReplyContextPost';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStore } from '../../../core/state/useStore';
import { locate } from '../../../dependency_injection/locator';
import { useStrings } from '../../../localization/strings';
import { useTimeAgo } from '../../../localization/useTimeAgo';
import type { Post } from '../../posts/domain/post';
import { usePost } from '../../posts/domain/PostStore';
import { PostPresenter } from '../../posts/ui/shared/PostPresenter';
import { PostVideo } from '../../posts/ui/shared/PostVideo';
import { openUserProfile } from '../../profiles/domain/openUserProfile';
import { useComment } from '../domain/CommentStore';
import { CommentView } from './shared/CommentView';

/** The comment that the user replies to. */
export function RepliedToComment({ commentId }: { commentId: Id }) {
  const comment = useComment(commentId);
  const time = useTimeAgo(comment?.createdAt ?? '');
  if (!comment) return null;
  if (comment.deleted) {
    return (
      <View style={styles.deleted}>
        <CommentView comment={comment} />
      </View>
    );
  }
  return (
    <InResponseTo name={comment.author.username}>
      <CommentPreviewRow comment={comment} time={time} onAuthorTap={(id) => void openUserProfile(id)} />
    </InResponseTo>
  );
}

/** The post that the user comments on. A poll can be voted on here too. */
export function RepliedToPost({ postId }: { postId: Id }) {
  const post = usePost(postId);
  return post && <LoadedPost post={post} />;
}

function LoadedPost({ post }: { post: Post }) {
  const [{ isVoting }, presenter] = usePresenter(PostPresenter, post.id, 'page');
  const { user } = useStore(locate(UserStore));
  const time = useTimeAgo(post.createdAt);
  const { content } = post;
  return (
    <InResponseTo name={post.author.username}>
      <ReplyContextPost
        post={post}
        media={content.type === 'VIDEO' ? <PostVideo video={content} fit="contain" /> : undefined}
        time={time}
        onAuthorTap={() => void openUserProfile(post.author.id)}
        onPollVote={presenter.vote}
        isVoting={isVoting}
        voter={user}
      />
    </InResponseTo>
  );
}

function InResponseTo({ name, children }: { name: string; children: ReactNode }) {
  const { inResponseTo } = useStrings();
  return (
    <View style={styles.section}>
      <OmbrelText variant="regular14" color={colors.blueGrey[600]} style={styles.padded}>
        {`${inResponseTo} `}
        <OmbrelText variant="medium14" color="#D6256F">
          {name}
        </OmbrelText>
      </OmbrelText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  padded: { paddingHorizontal: 12 },
  deleted: { paddingHorizontal: 16, paddingBottom: 24 },
});
