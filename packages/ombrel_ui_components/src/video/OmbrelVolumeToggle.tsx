import { useEffect, useState } from 'react';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { OmbrelIconButton } from '../buttons/OmbrelIconButton';
import { useUiTexts } from '../OmbrelUiProvider';

type Props = {
  muted: boolean;
  onTap: () => void;
  /** Each change shows the button again, for example after a tap on the video. */
  showTrigger?: number;
  /** Never fades out, for videos on which a tap does something else. */
  alwaysVisible?: boolean;
};

const VISIBLE_TIME = 2000;

/** Mutes and unmutes a video. Fades out two seconds after it was last used or shown again. */
export function OmbrelVolumeToggle({ muted, onTap, showTrigger, alwaysVisible = false }: Props) {
  const texts = useUiTexts();
  const [taps, setTaps] = useState(0);
  const trigger = `${taps} ${showTrigger}`;
  const [fadedTrigger, setFadedTrigger] = useState('');
  const isShown = alwaysVisible || trigger !== fadedTrigger;
  useEffect(() => {
    const timer = setTimeout(() => setFadedTrigger(trigger), VISIBLE_TIME);
    return () => clearTimeout(timer);
  }, [trigger]);
  const showAgain = () => setTaps((before) => before + 1);
  return (
    <AnimatedView
      onFocus={showAgain}
      style={[opacityTransition, { opacity: isShown ? 1 : 0, pointerEvents: isShown ? 'auto' : 'none' }]}
    >
      <OmbrelIconButton
        label={muted ? texts.unmute : texts.mute}
        style="blurred"
        iconSize={16}
        asset={soundIcon(muted)}
        onTap={() => {
          showAgain();
          onTap();
        }}
      />
    </AnimatedView>
  );
}

export const soundIcon = (muted: boolean) =>
  muted ? 'assets/images/volume-x.webp' : 'assets/images/volume-2.webp';

const opacityTransition = transition('opacity', 150, 'ease-out');
