import { StyleSheet } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelLoader } from '../signs/OmbrelLoader';
import { colors } from '../theme/colors';
import { useRefresh } from './OmbrelRefreshable';
import type { RefreshButtonProps } from './RefreshButton';

/** Size of the touch target. */
const touchTargetSize = 44;

/** Replaces pull-to-refresh in browsers. Renders nothing outside of an `OmbrelRefreshable`. */
export function RefreshButton({
  color = colors.blueGrey[600],
  size = touchTargetSize,
  background,
}: RefreshButtonProps) {
  const { refreshLabel } = useUiTexts();
  const refresh = useRefresh();
  if (!refresh) return null;
  const { isRunning, start } = refresh;
  return (
    <OmbrelPressable
      label={refreshLabel}
      busy={isRunning}
      hitSlop={(touchTargetSize - size) / 2}
      onTap={start}
      style={[styles.button, { width: size, height: size }]}
    >
      {background}
      {isRunning ? (
        <OmbrelLoader size={20} color={color} />
      ) : (
        <OmbrelImageAsset name="assets/images/repeat.webp" width={20} color={color} />
      )}
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  button: { borderRadius: touchTargetSize / 2, alignItems: 'center', justifyContent: 'center' },
});
