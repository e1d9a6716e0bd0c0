import type { ColorValue } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { useUiTexts } from '../OmbrelUiProvider';

type Props = { visible?: boolean; color?: ColorValue; size?: number };

/** The turning ring shown wherever something loads. */
export function OmbrelLoader({ visible = true, color, size = 24 }: Props) {
  const { loadingLabel } = useUiTexts();
  if (!visible) return null;
  return (
    <Animated.View entering={FadeIn.duration(150)} exiting={FadeOut.duration(150)}>
      <Animated.View
        role="progressbar"
        aria-label={loadingLabel}
        style={[turning, { width: size, height: size }]}
      >
        <OmbrelImageAsset name="assets/images/loader-icon.webp" width={size} color={color} />
      </Animated.View>
    </Animated.View>
  );
}

const turning = {
  animationName: { to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 1500,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const;
