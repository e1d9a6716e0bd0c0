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
  /** The content needs all the room there is. */
  isReading?: boolean;
  children: ReactNode;
};

/**
 * Around a post that doesn't fill the screen: its circle above, unless the page names it, below it the last comments and
 * the actions.
 */
export function PostFrame({ post, presenter, place, topRoom, isReading = false, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <PlainView style={[styles.page, { paddingTop: topRoom }]}>
      {place === 'feed' && post.circleId !== '' && (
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
        {!isReading && <CommentPreviews post={post} />}
      </PlainView>
      <PostActions
        post={post}
        presenter={presenter}
        overlay="dark"
        style={[styles.actions, place === 'viewer' && { marginBottom: bottom }]}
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
