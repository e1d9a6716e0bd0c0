import { useEffect, useState } from 'react';
import { MovingView } from '../motion/MovingView';
import { transition } from '../motion/transition';
import { OmbrelIconButton } from '../buttons/OmbrelIconButton';
import { useUiTexts } from '../OmbrelUiProvider';

type Props = {
  muted: boolean;
  onTap: () => void;
  /** Each change brings the button back, as a tap on the video does. */
  shownAt?: number;
  /** Keeps it on the screen, where a tap on the video does something else. */
  stays?: boolean;
};

const STAY = 2000;

/** Switches the sound of a video, and fades two seconds after it was last wanted. */
export function OmbrelVolumeToggle({ muted, onTap, shownAt, stays = false }: Props) {
  const texts = useUiTexts();
  const [taps, setTaps] = useState(0);
  const wish = `${taps} ${shownAt}`;
  const [fadedWish, setFadedWish] = useState('');
  const isShown = stays || wish !== fadedWish;
  useEffect(() => {
    const timer = setTimeout(() => setFadedWish(wish), STAY);
    return () => clearTimeout(timer);
  }, [wish]);
  const wanted = () => setTaps((before) => before + 1);
  return (
    <MovingView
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
    </MovingView>
  );
}

export const soundIcon = (muted: boolean) =>
  muted ? 'assets/images/volume-x.webp' : 'assets/images/volume-2.webp';

const fading = transition('opacity', 150, 'ease-out');
