import LottieView from 'lottie-react-native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedProps,
  useFrameCallback,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { usePrefersReducedMotion } from '../motion/usePrefersReducedMotion';
import { useUiLog } from '../OmbrelUiProvider';
import { animationFiles, type OmbrelAnimationProps } from './animationFiles';
import { loopProgress } from './loopProgress';

type AnimationFile = Awaited<ReturnType<(typeof animationFiles)['check']>>['default'];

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
  const isLooping = !usePrefersReducedMotion() && loop;
  const target = position === 'end' ? 1 : 0;
  const fullDuration = ((file.op - file.ip) / file.fr) * 1000;
  const initialProgress = autoPlay ? 1 - target : target;
  const progress = useSharedValue(isLooping ? loopProgress(fullDuration) : initialProgress);
  // Not `withRepeat`, which starts over when the app returns from the background, so that the next page would jump.
  useFrameCallback(() => progress.set(loopProgress(fullDuration)), isLooping);
  useEffect(() => {
    if (loop) return;
    const duration = fullDuration * Math.abs(target - progress.get());
    progress.set(withTiming(target, { duration, easing: Easing.linear }));
  }, [progress, loop, target, fullDuration]);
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
