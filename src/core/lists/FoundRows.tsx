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
 * Stands around the rows of a list that people search. While another text is searched for they are pale and can't be tapped:
 * somebody else would stand under the finger by then.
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
