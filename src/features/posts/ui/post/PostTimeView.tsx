import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { OmbrelVisibilityDetector } from 'ombrel_ui_components/src/visibility/OmbrelVisibilityDetector';
import type { Post } from '../../domain/post';
import { PostTimer } from '../../domain/PostTimer';

/** Measures how long at least half of a post is on the screen: this one post all its life, so key it by the post's id. */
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
    >
      {children}
    </OmbrelVisibilityDetector>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
