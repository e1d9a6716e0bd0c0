import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelLoader } from '../signs/OmbrelLoader';
import { colors } from '../theme/colors';
import { useRefresh } from './OmbrelRefreshable';

/** Browsers have no pull at the upper edge: a button stands there, and scrolls away with the content. */
export function useRefreshControl(): { refreshControl?: undefined; refreshButton?: ReactElement } {
  return { refreshButton: useRefresh() && <RefreshButton /> };
}

function RefreshButton() {
  const { refreshLabel } = useUiTexts();
  const { isRunning, start, displacement } = useRefresh()!;
  return (
    <View style={[styles.row, { marginTop: displacement }]}>
      <OmbrelPressable label={refreshLabel} busy={isRunning} onTap={start} style={styles.button}>
        {isRunning ? (
          <OmbrelLoader size={20} color={colors.blueGrey[600]} />
        ) : (
          <OmbrelImageAsset name="assets/images/repeat.webp" width={20} color={colors.blueGrey[600]} />
        )}
      </OmbrelPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center' },
  button: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
