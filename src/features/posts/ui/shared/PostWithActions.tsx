import { StyleSheet, View } from 'react-native';
import { OmbrelLikeBurst } from 'ombrel_ui_components/src/animations/OmbrelLikeBurst';
import { PostContentView } from 'ombrel_ui_components/src/posts/PostContentView';
import { openLinkInText } from '../../../../core/navigation/openLinkInText';
import { UserStore } from '../../../../core/session/UserStore';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { openPostMedia } from '../../domain/openViewer';
import type { Post } from '../../domain/post';
import { PollQuestion } from '../post/PollQuestion';
import { PostActions } from '../post/PostActions';
import { PostAuthor } from '../post/PostAuthor';
import { PostMedia } from '../post/PostMedia';
import { PostPresenter } from './PostPresenter';

/** A post on its own page, in its full height above the comments. */
export function PostWithActions({ post }: { post: Post }) {
  const [{ heartCount, isVoting }, presenter] = usePresenter(PostPresenter, post.id, 'page');
  const { user } = useStore(locate(UserStore));
  const { content, deleted } = post;
  return (
    <View style={styles.post}>
      <View style={styles.padded}>
        <PostAuthor post={post} presenter={presenter} overlay="dark" />
        {content.type === 'POLL' && !deleted && <PollQuestion poll={content} />}
      </View>
      <View>
        <PostContentView
          post={post}
          onLinkTap={openLinkInText}
          media={
            <PostMedia
              post={post}
              presenter={presenter}
              onOpen={() => void openPostMedia(post.id)}
              muteButton={{ right: 12, top: 12 }}
            />
          }
          onPollVote={presenter.vote}
          onPollDoubleTap={presenter.doubleTap}
          isVoting={isVoting}
          voter={user}
        />
        <OmbrelLikeBurst likes={heartCount} />
      </View>
      {!deleted && <PostActions post={post} presenter={presenter} overlay="dark" style={styles.actions} />}
    </View>
  );
}

const styles = StyleSheet.create({
  post: { paddingTop: 8, gap: 4 },
  padded: { paddingHorizontal: 16, gap: 12 },
  actions: { paddingHorizontal: 22, paddingVertical: 8 },
});
