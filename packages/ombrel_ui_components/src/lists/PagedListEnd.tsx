import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelTextButton } from '../buttons/OmbrelTextButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelLoader } from '../signs/OmbrelLoader';

type Props = {
  hasMore: boolean;
  isStuck: boolean;
  onRetry: () => void;
  /** Takes the place of the loader. */
  loading?: ReactNode;
};

/** What stands after the last row: a loader while there is more, or a way to go on when the next page didn't come. */
export function PagedListEnd({ hasMore, isStuck, onRetry, loading }: Props) {
  const { tryAgain } = useUiTexts();
  if (!hasMore) return null;
  if (!isStuck && loading !== undefined) return loading;
  return (
    <View style={styles.end}>
      {isStuck ? <OmbrelTextButton title={tryAgain} onTap={onRetry} /> : <OmbrelLoader />}
    </View>
  );
}

const styles = StyleSheet.create({
  end: { minHeight: 56, alignItems: 'center', justifyContent: 'center' },
});
