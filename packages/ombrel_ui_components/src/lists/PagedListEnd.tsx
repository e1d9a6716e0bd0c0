import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelTextButton } from '../buttons/OmbrelTextButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelLoader } from '../signs/OmbrelLoader';

type Props = {
  hasMore: boolean;
  needsRetry: boolean;
  onRetry: () => void;
  /** Replaces the loader. */
  loading?: ReactNode;
};

/** The footer of a paged list: a loader while there are more pages, or a retry button if the next page failed. */
export function PagedListEnd({ hasMore, needsRetry, onRetry, loading }: Props) {
  const { tryAgain } = useUiTexts();
  if (!hasMore) return null;
  if (!needsRetry && loading !== undefined) return loading;
  return (
    <View style={styles.end}>
      {needsRetry ? <OmbrelTextButton title={tryAgain} onTap={onRetry} /> : <OmbrelLoader />}
    </View>
  );
}

const styles = StyleSheet.create({
  end: { minHeight: 56, alignItems: 'center', justifyContent: 'center' },
});
