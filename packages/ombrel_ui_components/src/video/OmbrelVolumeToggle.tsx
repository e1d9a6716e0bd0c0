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
  stays?: boolean;
};

const STAY = 2000;

/** Mutes and unmutes a video. Fades out two seconds after it was last used or shown again. */
export function OmbrelVolumeToggle({ muted, onTap, showTrigger, stays = false }: Props) {
  const texts = useUiTexts();
  const [taps, setTaps] = useState(0);
  const trigger = `${taps} ${showTrigger}`;
  const [fadedTrigger, setFadedTrigger] = useState('');
  const isShown = stays || trigger !== fadedTrigger;
  useEffect(() => {
    const timer = setTimeout(() => setFadedTrigger(trigger), STAY);
    return () => clearTimeout(timer);
  }, [trigger]);
  const wanted = () => setTaps((before) => before + 1);
  return (
    <AnimatedView
      onFocus={wanted}
      style={[fading, { opacity: isShown ? 1 : 0, pointerEvents: isShown ? 'auto' : 'none' }]}
    >
      <OmbrelIconButton
        label={muted ? texts.unmute : texts.mute}
        style="blurred"
        iconSize={16}
        asset={soundIcon(muted)}
        onTap={() => {
          wanted();
          onTap();
        }}
      />
    </AnimatedView>
  );
}

export const soundIcon = (muted: boolean) =>
  muted ? 'assets/images/volume-x.webp' : 'assets/images/volume-2.webp';

const fading = transition('opacity', 150, 'ease-out');
