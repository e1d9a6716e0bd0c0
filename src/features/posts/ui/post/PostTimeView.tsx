import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { OmbrelVisibilityDetector } from 'ombrel_ui_components/src/visibility/OmbrelVisibilityDetector';
import type { Post } from '../../domain/post';
import { PostTimer } from '../../domain/PostTimer';

/** Measures how long at least half of a post is on the screen. Needs the post's id as `key`, to start a new timer. */
export function PostTimeView({ post, children }: { post: Post; children: ReactNode }) {
  const [isOnScreen, setOnScreen] = useState(false);
  const [{ start }] = useState(() => new PostTimer(post));
  useEffect(() => (isOnScreen ? start() : undefined), [isOnScreen, start]);
  return (
    <OmbrelVisibilityDetector
      threshold={0.5}
      onVisible={() => setOnScreen(true)}
      onHidden={() => setOnScreen(false)}
      style={styles.fill}
      testID="post"
      label={`@${post.author.username}`}
    >
      {children}
    </OmbrelVisibilityDetector>
  );
}

const styles = StyleSheet.create({
  // Needs a background: during a swipe from a dark post to a light one, the page behind both is still dark.
  fill: { flex: 1, backgroundColor: colors.grey[100] },
});
