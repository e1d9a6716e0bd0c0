import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { MovingView } from '../motion/MovingView';
import { OmbrelLoader } from './OmbrelLoader';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = {
  text: string;
  /** An emoji as text, or any small view. */
  icon?: ReactNode;
  loading?: boolean;
  /** Shakes once when it comes, for bad news. */
  shake?: boolean;
  textColor?: string;
};

/** The white pill with a short message. Whoever shows it decides where and for how long. */
export function OmbrelToastPill({ text, icon, loading = false, shake = false, textColor }: Props) {
  return (
    <MovingView style={[styles.pill, shake && shaking]}>
      {loading && <OmbrelLoader />}
      {typeof icon === 'string' ? <OmbrelText variant="regular16">{icon}</OmbrelText> : icon}
      <OmbrelText variant="regular16" color={textColor} style={styles.text}>
        {text}
      </OmbrelText>
    </MovingView>
  );
}

const at = (translateX: number) => ({ transform: [{ translateX }] });

const shaking = {
  animationName: {
    '0%': at(0),
    '8.33%': at(7),
    '25%': at(-7),
    '41.67%': at(7),
    '58.33%': at(-7),
    '75%': at(7),
    '91.67%': at(-7),
    '100%': at(0),
  },
  animationDuration: 500,
  animationTimingFunction: 'ease-in-out',
} as const;

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 10,
    paddingLeft: 20,
    paddingRight: 24,
    paddingVertical: 12,
    borderRadius: 100,
    backgroundColor: colors.grey[100],
    boxShadow: '0px 4px 40px 0px #00000029',
  },
  text: { flexShrink: 1, textAlign: 'center' },
});
