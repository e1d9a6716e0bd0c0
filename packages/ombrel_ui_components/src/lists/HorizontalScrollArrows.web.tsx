import { StyleSheet } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { colors } from '../theme/colors';
import type { SidewaysArrowsProps } from './HorizontalScrollArrows';

const hasMouse = globalThis.matchMedia?.('(hover: hover) and (pointer: fine)').matches;

/** For mice, most of which can't scroll sideways. The keyboard skips the arrows and moves from card to card. */
export function HorizontalScrollArrows({ isAtStart, isAtEnd, onStep }: SidewaysArrowsProps) {
  if (!hasMouse) return null;
  return (
    <>
      {!isAtStart && <Arrow direction={-1} onStep={onStep} />}
      {!isAtEnd && <Arrow direction={1} onStep={onStep} />}
    </>
  );
}

const Arrow = ({ direction, onStep }: { direction: -1 | 1; onStep: SidewaysArrowsProps['onStep'] }) => (
  <OmbrelPressable
    pointerOnly
    onTap={() => onStep(direction)}
    style={[styles.arrow, direction === 1 ? styles.right : styles.left]}
  >
    <OmbrelImageAsset
      name={direction === 1 ? 'assets/images/arrow_right.webp' : 'assets/images/arrow_left.webp'}
      width={18}
      color={colors.blueGrey[800]}
    />
  </OmbrelPressable>
);

const styles = StyleSheet.create({
  arrow: {
    position: 'absolute',
    top: '50%',
    width: 36,
    height: 36,
    marginTop: -18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: colors.grey[100],
    boxShadow: '0px 2px 8px 0px #0000003D',
  },
  left: { left: 4 },
  right: { right: 4 },
});
