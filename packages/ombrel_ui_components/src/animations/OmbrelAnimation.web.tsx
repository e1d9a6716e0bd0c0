/*
 * Fills the nearest positioned ancestor with a div, runs a lottie-web player in it and steers that
 * player from the props. A hook loads the player and the file in parallel and passes the finished
 * item on through state. Two effects then act on the item, one for playback and one for the line
 * color. Both wait until the item exists, and run again when another one replaces it.
 */
import type { AnimationItem } from 'lottie-web';
import { useEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { usePrefersReducedMotion } from '../motion/usePrefersReducedMotion';
import { useUiLog } from '../OmbrelUiProvider';
import { animationFiles, type OmbrelAnimationProps } from './animationFiles';
import { loopProgress } from './loopProgress';

/**
 * Plays one of the app's Lottie animations in the size of its container. The player is downloaded with the first
 * animation.
 */
export function OmbrelAnimation(props: OmbrelAnimationProps) {
  const { name, position = 'start', autoPlay = false, loop = false, lineColor, fit } = props;
  const box = useRef<HTMLDivElement>(null);
  const animation = useAnimation(name, box, fit);
  const prefersReducedMotion = usePrefersReducedMotion();
  // Stays undefined until the playback effect first runs with a loaded animation, so that effect
  // can tell the first appearance from a later change.
  const previousPosition = useRef<typeof position>(undefined);

  useEffect(() => {
    if (!animation) return;
    const isFirst = previousPosition.current === undefined;
    previousPosition.current = position;
    animation.setLoop(loop);
    const isStill = prefersReducedMotion || (isFirst && !autoPlay);
    // Frames count from zero, so an animation of 60 frames rests at frame 59. The argument `true`
    // makes the value a frame number instead of a time.
    if (isStill) animation.goToAndStop(position === 'end' ? animation.totalFrames - 1 : 0, true);
    else if (loop) {
      // The player reports its duration in seconds, but the clock helper expects milliseconds. If
      // a loop of 4 seconds and 120 frames is 1000 ms into its cycle, the progress is 0.25 and
      // playback starts at frame 30.
      animation.goToAndPlay(loopProgress(animation.getDuration() * 1000) * animation.totalFrames, true);
    } else {
      // Playback continues from the current frame, so a change halfway through turns around there
      // without a jump.
      animation.setDirection(position === 'end' ? 1 : -1);
      animation.play();
    }
  }, [animation, position, autoPlay, loop, prefersReducedMotion]);

  useEffect(() => {
    if (!animation || !lineColor) return;
    // An inline style wins over the stroke attribute of a path.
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
    let isUnmounted = false;
    let loaded: AnimationItem | undefined;
    const load = async () => {
      const [{ default: player }, file] = await Promise.all([
        import('lottie-web/build/player/lottie_light'),
        animationFiles[name](),
      ]);
      // The cleanup may have run during the download. A player created after that would never be
      // destroyed.
      if (isUnmounted) return;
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
      isUnmounted = true;
      loaded?.destroy();
      // Keeps the effects above from steering a destroyed player while the next file loads.
      setAnimation(undefined);
    };
  }, [name, box, fit, log]);
  return animation;
}
