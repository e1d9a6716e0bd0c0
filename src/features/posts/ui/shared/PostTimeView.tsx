import { useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { OmbrelVisibilityDetector } from 'ombrel_ui_components/src/visibility/OmbrelVisibilityDetector';
import type { Post } from '../../domain/post';
import { usePostTimer } from '../../domain/usePostTimer';

/** Measures how long at least half of a post is on the screen. */
export function PostTimeView({ post, children }: { post: Post; children: ReactNode }) {
  const [isOnScreen, setOnScreen] = useState(false);
  usePostTimer(post, isOnScreen);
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
