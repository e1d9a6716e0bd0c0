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
import { useLessMotion } from '../motion/useLessMotion';
import { useUiLog } from '../OmbrelUiProvider';
import { animationFiles, type OmbrelAnimationProps } from './animationFiles';
import { loopProgress } from './loopProgress';

type AnimationFile = Awaited<ReturnType<(typeof animationFiles)['check']>>['default'];

/** A moving background would slow down the transition to its page. */
const TRANSITION = 350;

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
  const { file, at = 'start', autoPlay = false, loop = false, lineColor, fit } = props;
  const log = useUiLog();
  const isStill = useLessMotion();
  const end = at === 'end' ? 1 : 0;
  const length = ((file.op - file.ip) / file.fr) * 1000;
  const start = autoPlay ? 1 - end : end;
  const progress = useSharedValue(loop && !isStill ? loopProgress(length) : start);
  useEffect(() => {
    const play = (to: number, duration: number) => withTiming(to, { duration, easing: Easing.linear });
    if (!loop) progress.set(play(end, length * Math.abs(end - progress.get())));
    else if (!isStill) {
      // Makes up for the delay until the end of the first round.
      const firstRound = play(1, Math.max(0, length * (1 - progress.get()) - TRANSITION));
      progress.set(
        withDelay(TRANSITION, withSequence(firstRound, play(0, 0), withRepeat(play(1, length), -1))),
      );
    }
  }, [progress, loop, isStill, end, length]);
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
