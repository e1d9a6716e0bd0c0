import LottieView from 'lottie-react-native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedProps,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useUiLog } from '../OmbrelUiProvider';
import { animationFiles, type OmbrelAnimationProps } from './animationFiles';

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
  const { file, at = 'start', playsAtOnce = false, loop = false, lineColor, fit } = props;
  const log = useUiLog();
  const end = at === 'end' ? 1 : 0;
  const progress = useSharedValue(playsAtOnce ? 1 - end : end);
  const length = ((file.op - file.ip) / file.fr) * 1000;
  useEffect(() => {
    const play = (to: number, duration: number) => withTiming(to, { duration, easing: Easing.linear });
    if (loop) {
      progress.set(0);
      progress.set(withRepeat(play(1, length), -1));
    } else {
      progress.set(play(end, length * Math.abs(end - progress.get())));
    }
  }, [progress, loop, end, length]);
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
