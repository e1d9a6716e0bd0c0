import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { useUiTexts } from '../OmbrelUiProvider';

type Props = { on: boolean; hidden?: boolean; onTap: () => void };

/** The button that enters or leaves full screen. */
export function VideoStateIcon({ on, hidden = false, onTap }: Props) {
  const texts = useUiTexts();
  return (
    <AnimatedView style={[opacityTransition, { opacity: hidden ? 0 : 1 }]}>
      <OmbrelPressable
        label={on ? texts.leaveFullScreenLabel : texts.fullScreenLabel}
        onTap={onTap}
        hitSlop={10}
      >
        <OmbrelImageAsset
          name={on ? 'assets/images/full_screen_exit.webp' : 'assets/images/full_screen.webp'}
          width={24}
          color="#FFFFFF"
        />
      </OmbrelPressable>
    </AnimatedView>
  );
}

const opacityTransition = transition('opacity', 300, 'linear');
