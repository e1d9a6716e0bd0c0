import type { AnimationItem } from 'lottie-web';
import { useEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { useLessMotion } from '../motion/useLessMotion';
import { useUiLog } from '../OmbrelUiProvider';
import { animationFiles, type OmbrelAnimationProps } from './animationFiles';
import { loopProgress } from './loopProgress';

/** Plays one of the app's Lottie animations in the size of its container. The first one downloads the player. */
export function OmbrelAnimation(props: OmbrelAnimationProps) {
  const { name, at = 'start', autoPlay = false, loop = false, lineColor, fit } = props;
  const box = useRef<HTMLDivElement>(null);
  const animation = useAnimation(name, box, fit);
  const isStill = useLessMotion();
  const stoodAt = useRef<typeof at>(undefined);

  useEffect(() => {
    if (!animation) return;
    const isFirst = stoodAt.current === undefined;
    stoodAt.current = at;
    animation.setLoop(loop);
    const stands = isStill || (isFirst && !autoPlay);
    if (stands) animation.goToAndStop(at === 'end' ? animation.totalFrames - 1 : 0, true);
    else if (loop) {
      animation.goToAndPlay(loopProgress(animation.getDuration() * 1000) * animation.totalFrames, true);
    } else {
      animation.setDirection(at === 'end' ? 1 : -1);
      animation.play();
    }
  }, [animation, at, autoPlay, loop, isStill]);

  useEffect(() => {
    if (!animation || !lineColor) return;
    for (const line of box.current!.querySelectorAll<SVGElement>('path')) line.style.stroke = lineColor;
  }, [animation, lineColor]);

  return <div ref={box} aria-hidden style={{ position: 'absolute', inset: 0 }} />;
}

function useAnimation(
  name: OmbrelAnimationProps['name'],
  box: React.RefObject<HTMLDivElement | null>,
  fit = 'contain',
) {
  const [animation, setAnimation] = useState<AnimationItem>();
  const log = useUiLog();
  useEffect(() => {
    let isGone = false;
    let loaded: AnimationItem | undefined;
    const load = async () => {
      const [{ default: player }, file] = await Promise.all([
        import('lottie-web/build/player/lottie_light'),
        animationFiles[name](),
      ]);
      if (isGone) return;
      loaded = player.loadAnimation({
        container: box.current!,
        // Copied, because the player changes this data.
        animationData: structuredClone(file.default),
        autoplay: false,
        rendererSettings: { preserveAspectRatio: fit === 'cover' ? 'xMidYMid slice' : 'xMidYMid meet' },
      });
      // Runs the effects above before the browser can paint the file's first frame.
      flushSync(() => setAnimation(loaded));
    };
    load().catch((error: unknown) => log('animation failed', error));
    return () => {
      isGone = true;
      loaded?.destroy();
      setAnimation(undefined);
    };
  }, [name, box, fit, log]);
  return animation;
}
