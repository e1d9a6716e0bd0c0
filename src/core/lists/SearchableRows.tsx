import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { inert } from 'ombrel_ui_components/src/focus/inert';
import { SearchContext } from 'ombrel_ui_components/src/lists/PagedFlashList';
import { AnimatedView } from 'ombrel_ui_components/src/motion/AnimatedView';
import { transition } from 'ombrel_ui_components/src/motion/transition';
import { useStore } from '../state/useStore';
import type { SearchedList } from './SearchedList';

interface Props {
  list: Pick<SearchedList<never, unknown>, 'isSearching'>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Wraps the rows of a searchable list. During a search, the old rows are dimmed and disabled, because they could change
 * right before a tap. The list then shows the new rows from the top.
 */
export function SearchableRows({ list, style, children }: Props) {
  const isSearching = useStore(list.isSearching);
  return (
    <AnimatedView {...inert(isSearching)} style={[style, styles.rows, isSearching && styles.outdated]}>
      <SearchContext value={isSearching}>{children}</SearchContext>
    </AnimatedView>
  );
}

const styles = StyleSheet.create({
  rows: { opacity: 1, ...transition('opacity', 150) },
  outdated: { opacity: 0.4, pointerEvents: 'none' },
});
