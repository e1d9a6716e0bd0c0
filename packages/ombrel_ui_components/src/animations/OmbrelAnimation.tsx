import LottieView from 'lottie-react-native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedProps,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { usePrefersReducedMotion } from '../motion/usePrefersReducedMotion';
import { useUiLog } from '../OmbrelUiProvider';
import { animationFiles, type OmbrelAnimationProps } from './animationFiles';
import { loopProgress } from './loopProgress';

type AnimationFile = Awaited<ReturnType<(typeof animationFiles)['check']>>['default'];

/** Milliseconds before a loop starts to play. Playing it earlier would slow down the transition to its page. */
const LOOP_DELAY = 350;

const AnimatedLottie = Animated.createAnimatedComponent(LottieView);

/** Plays one of the app's Lottie animations in the size of its container. */
export function OmbrelAnimation({ name, ...rest }: OmbrelAnimationProps) {
  const [file, setFile] = useState<AnimationFile>();
  useEffect(() => {
    void animationFiles[name]().then((loaded) => setFile(loaded.default as AnimationFile));
  }, [name]);
  return file && <Player file={file} {...rest} />;
}

type PlayerProps = Omit<OmbrelAnimationProps, 'name'> & { file: AnimationFile };

function Player(props: PlayerProps) {
  const { file, position = 'start', autoPlay = false, loop = false, lineColor, fit } = props;
  const log = useUiLog();
  const prefersReducedMotion = usePrefersReducedMotion();
  const target = position === 'end' ? 1 : 0;
  const fullDuration = ((file.op - file.ip) / file.fr) * 1000;
  const initialProgress = autoPlay ? 1 - target : target;
  const progress = useSharedValue(
    loop && !prefersReducedMotion ? loopProgress(fullDuration) : initialProgress,
  );
  useEffect(() => {
    const play = (to: number, duration: number) => withTiming(to, { duration, easing: Easing.linear });
    if (!loop) progress.set(play(target, fullDuration * Math.abs(target - progress.get())));
    else if (!prefersReducedMotion) {
      // The first round plays faster to make up for the delay. Afterwards, the loop follows the clock again.
      const firstRound = play(1, Math.max(0, fullDuration * (1 - progress.get()) - LOOP_DELAY));
      progress.set(
        withDelay(LOOP_DELAY, withSequence(firstRound, play(0, 0), withRepeat(play(1, fullDuration), -1))),
      );
    }
  }, [progress, loop, prefersReducedMotion, target, fullDuration]);
  const animatedProps = useAnimatedProps(() => ({ progress: progress.get() }), [progress]);
  return (
    <AnimatedLottie
      source={file as never}
      animatedProps={animatedProps}
      resizeMode={fit}
      colorFilters={lineColor ? file.layers.map(({ nm }) => ({ keypath: nm, color: lineColor })) : []}
      onAnimationFailure={(error) => log(`animation failed: ${error}`)}
      style={StyleSheet.absoluteFill}
    />
  );
}
