import { useEffect, useState } from 'react';
import type { ColorValue } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { OmbrelSpinner } from '../motion/OmbrelSpinner';
import { useUiTexts } from '../OmbrelUiProvider';

type Props = { visible?: boolean; color?: ColorValue; size?: number };

const FADE = 150;

/** The rotating ring that is shown while something loads. */
export function OmbrelLoader({ visible = true, color, size = 24 }: Props) {
  const { loadingLabel } = useUiTexts();
  const isThere = useStayFor(FADE, visible);
  if (!isThere) return null;
  return (
    <AnimatedView
      role="progressbar"
      aria-label={loadingLabel}
      style={[fading, { width: size, height: size }, !visible && { opacity: 0 }]}
    >
      <OmbrelSpinner>
        <OmbrelImageAsset name="assets/images/loader-icon.webp" width={size} color={color} />
      </OmbrelSpinner>
    </AnimatedView>
  );
}

/** Stays true for a while after `visible` has become false. */
function useStayFor(time: number, visible: boolean): boolean {
  const [stays, setStays] = useState(visible);
  useEffect(() => {
    const change = setTimeout(() => setStays(visible), visible ? 0 : time);
    return () => clearTimeout(change);
  }, [time, visible]);
  return visible || stays;
}

const fading = {
  opacity: 1,
  animationName: { from: { opacity: 0 } },
  animationDuration: FADE,
  ...transition('opacity', FADE),
} as const;
