import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { closeAllPages } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';
import { MissingContent } from '../../../core/state/MissingContent';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { PrivateCircleNotice } from '../../circles/ui/shared/PrivateCircleNotice';
import type { PlaceInThread } from '../../comments/domain/comment';
import { PostThread } from '../../comments/ui/shared/PostThread';
import { usePost } from '../domain/PostStore';
import { PostPagePresenter } from './PostPagePresenter';
import { PostTopBar } from './PostTopBar';
import { PostWithActions } from './shared/PostWithActions';

interface Props {
  postId: Id;
  /** The comment to highlight and scroll to. */
  comment?: PlaceInThread;
  isViewCounted?: boolean;
}

/** The page of a single post, opened from a link or with the post's comments button. */
export default function PostPage({ postId: idOrShortId, comment, isViewCounted }: Props) {
  const [{ postId, problem }, presenter] = usePresenter(PostPagePresenter, idOrShortId, isViewCounted);
  const post = usePost(postId ?? '');
  const { home, postDeletedMessage } = useStrings();
  const bar = <PostTopBar post={post} overlay="dark" />;
  return (
    <View style={styles.page}>
      {post ? (
        <PostThread post={post} initialComment={comment} bar={bar} header={<PostWithActions post={post} />} />
      ) : (
        <>
          {bar}
          <MissingContent
            problem={problem}
            goneMessage={postDeletedMessage}
            onRetry={() => void presenter.load()}
          >
            {/* The back end doesn't return the post's circle, so the button leads home instead of to the circle. */}
            <PrivateCircleNotice>
              <OmbrelButton title={home} wide onTap={closeAllPages} />
            </PrivateCircleNotice>
          </MissingContent>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.grey[100] } });
