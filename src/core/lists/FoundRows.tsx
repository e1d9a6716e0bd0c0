import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { inert } from 'ombrel_ui_components/src/focus/inert';
import { MovingView } from 'ombrel_ui_components/src/motion/MovingView';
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
 * right before a tap.
 */
export function FoundRows({ list, style, children }: Props) {
  const isSearching = useStore(list.isSearching);
  return (
    <MovingView {...inert(isSearching)} style={[style, styles.rows, isSearching && styles.outdated]}>
      {children}
    </MovingView>
  );
}

const styles = StyleSheet.create({
  rows: { opacity: 1, ...transition('opacity', 150) },
  outdated: { opacity: 0.4, pointerEvents: 'none' },
});
