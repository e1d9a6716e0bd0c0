import { StyleSheet } from 'react-native';
import { AnimatedView } from '../motion/AnimatedView';
import { OmbrelLogo } from './OmbrelLogo';

type Props = { size?: number; background?: string; animate?: boolean };

/** The logo on a disc. With `animate`, it keeps turning upside down and back. */
export function AppLogo({ size = 88, background = '#F2F2F2', animate = false }: Props) {
  const disc = { width: size, height: size, borderRadius: size / 2, backgroundColor: background };
  return (
    <AnimatedView style={[styles.disc, disc, animate && rotation]}>
      <OmbrelLogo size={size} />
    </AnimatedView>
  );
}

const upright = { transform: [{ rotate: '0deg' }] };
const upsideDown = { transform: [{ rotate: '-180deg' }] };

const rotation = {
  animationName: {
    '0%': upright,
    '15%': upright,
    '30%': upsideDown,
    '70%': upsideDown,
    '85%': upright,
    '100%': upright,
  },
  animationDuration: 3000,
  animationTimingFunction: 'ease-in-out',
  animationIterationCount: 'infinite',
} as const;

const styles = StyleSheet.create({ disc: { overflow: 'hidden' } });
