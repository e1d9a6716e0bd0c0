import { useEffect, useState } from 'react';
import type { ColorValue } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { OmbrelSpinner } from '../motion/OmbrelSpinner';
import { useUiTexts } from '../OmbrelUiProvider';

type Props = { visible?: boolean; color?: ColorValue; size?: number };

const FADE_TIME = 150;

/** The rotating ring that is shown while something loads. */
export function OmbrelLoader({ visible = true, color, size = 24 }: Props) {
  const { loadingLabel } = useUiTexts();
  const isRendered = useDelayedHide(FADE_TIME, visible);
  if (!isRendered) return null;
  return (
    <AnimatedView
      role="progressbar"
      aria-label={loadingLabel}
      style={[fadeAnimation, { width: size, height: size }, !visible && { opacity: 0 }]}
    >
      <OmbrelSpinner>
        <OmbrelImageAsset name="assets/images/loader-icon.webp" width={size} color={color} />
      </OmbrelSpinner>
    </AnimatedView>
  );
}

/** Stays true for `time` milliseconds after `visible` has become false. */
function useDelayedHide(time: number, visible: boolean): boolean {
  const [wasVisible, setWasVisible] = useState(visible);
  useEffect(() => {
    const timer = setTimeout(() => setWasVisible(visible), visible ? 0 : time);
    return () => clearTimeout(timer);
  }, [time, visible]);
  return visible || wasVisible;
}

const fadeAnimation = {
  opacity: 1,
  animationName: { from: { opacity: 0 } },
  animationDuration: FADE_TIME,
  ...transition('opacity', FADE_TIME),
} as const;
