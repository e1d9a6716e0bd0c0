import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { CommentPreviews } from '../../../comments/ui/shared/CommentPreviews';
import { PostActions } from './PostActions';
import { PostCircle } from './PostCircle';
import type { PostViewProps } from './postViewProps';

type Props = PostViewProps & {
  /** Hides the latest comments, to give the content more room. */
  hidesComments?: boolean;
  children: ReactNode;
};

/**
 * The layout of text, link and poll posts: the latest comments and the action buttons below the content and, in the
 * feed, the post's circle above it.
 */
export function PostFrame({ post, presenter, shownIn, topInset, hidesComments = false, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <PlainView style={[styles.page, { paddingTop: topInset }]}>
      {shownIn === 'feed' && post.circleId !== '' && (
        <PlainView style={styles.circle}>
          <PostCircle
            circleId={post.circleId}
            onTap={presenter.openCircle}
            onJoin={presenter.join}
            isBordered
          />
        </PlainView>
      )}
      <PlainView style={styles.content}>
        {children}
        {!hidesComments && <CommentPreviews post={post} />}
      </PlainView>
      <PostActions
        post={post}
        presenter={presenter}
        overlay="dark"
        style={[styles.actions, shownIn === 'viewer' && { marginBottom: bottom }]}
      />
    </PlainView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, ...readingColumn },
  circle: { alignItems: 'center', paddingVertical: 8 },
  content: { flex: 1, justifyContent: 'center' },
  actions: { paddingHorizontal: 22, paddingVertical: 14 },
});
