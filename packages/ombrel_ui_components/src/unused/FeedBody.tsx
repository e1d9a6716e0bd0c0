import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FadeOnChange } from '../motion/FadeOnChange';
import { EmptyFeedCard } from '../notices/EmptyFeedCard';
import { OmbrelLoader } from '../signs/OmbrelLoader';
import { OmbrelVisibilityDetector } from '../visibility/OmbrelVisibilityDetector';
import { OmbrelRefreshable } from '../lists/OmbrelRefreshable';
import { RefreshableScrollView } from '../lists/RefreshableScrollView';

type Props = {
  isLoading: boolean;
  isEmpty: boolean;
  onRefresh: () => Promise<unknown>;
  /** Called when the user taps the button of an empty feed. */
  onPost: () => void;
  /** Called when the notice of an empty feed comes into view. */
  onEmptySeen?: () => void;
  /** The feed's own list. */
  children: ReactNode;
};

/** A feed that is loading, empty, or has posts. Fades from one state to the next. */
export function FeedBody(props: Props) {
  const { isLoading, isEmpty, onRefresh, onPost, onEmptySeen, children } = props;
  const state = isLoading ? 'loading' : isEmpty ? 'empty' : 'posts';
  return (
    <FadeOnChange contentKey={state} duration={500} style={[styles.fill, isLoading && styles.centered]}>
      {isLoading ? (
        <OmbrelLoader />
      ) : (
        <OmbrelRefreshable onRefresh={onRefresh}>
          {isEmpty ? <EmptyFeed onPost={onPost} onSeen={onEmptySeen} /> : children}
        </OmbrelRefreshable>
      )}
    </FadeOnChange>
  );
}

function EmptyFeed({ onPost, onSeen }: { onPost: () => void; onSeen?: () => void }) {
  return (
    <RefreshableScrollView>
      <View style={[styles.fill, styles.centered]}>
        <OmbrelVisibilityDetector threshold={0.5} onVisible={onSeen} style={styles.wide}>
          <EmptyFeedCard onPost={onPost} />
        </OmbrelVisibilityDetector>
      </View>
    </RefreshableScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  wide: { alignSelf: 'stretch' },
  centered: { alignItems: 'center', justifyContent: 'center' },
});
