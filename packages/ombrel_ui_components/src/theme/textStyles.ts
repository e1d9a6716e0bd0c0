import { StyleSheet, type TextStyle } from 'react-native';
import { fontFamily } from './fonts';
import type { PhoneSize } from './phoneSize';

const weights = { light: '300', regular: '400', medium: '500', semiBold: '600', bold: '700' } as const;

/** Font sizes by weight. The name of a style contains its size on small and medium phones. */
const sizes = {
  semiBold: [48, 19, 18, 16, 15, 14, 12],
  bold: [34, 30, 26, 22, 19, 18, 16, 15, 14],
  medium: [19, 18, 16, 15, 14, 12],
  regular: [19, 18, 16, 15, 14, 12],
  light: [18, 16, 15, 14, 12],
} as const;

type Weight = keyof typeof weights;
export type TextVariant = { [W in Weight]: `${W}${(typeof sizes)[W][number]}` }[Weight];
export type OmbrelTextStyles = Readonly<Record<TextVariant, OmbrelTextStyle>>;
type OmbrelTextStyle = TextStyle & { fontSize: number; lineHeight: number };

export function buildTextStyles(phoneSize: PhoneSize): OmbrelTextStyles {
  const styles = Object.entries(sizes).flatMap(([weight, all]) =>
    all.map((size) => [`${weight}${size}`, textStyle(weight as Weight, sizeOn(phoneSize, size))] as const),
  );
  const table = Object.fromEntries(styles) as Record<TextVariant, OmbrelTextStyle>;
  return StyleSheet.create({ ...table, regular19: { ...table.regular19, color: '#FFFFFF' } });
}

function sizeOn(phoneSize: PhoneSize, size: number): number {
  if (phoneSize !== 'large') return size;
  return size === 26 ? 29 : size + 2;
}

function textStyle(weight: Weight, fontSize: number): OmbrelTextStyle {
  return {
    fontFamily,
    fontSize,
    fontWeight: weights[weight],
    lineHeight: fontSize * 1.2,
    fontVariant: ['no-common-ligatures'],
    color: '#000000',
  };
}
