import type { ImageStyle, StyleProp } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';

const marks = {
  pink: 'assets/images/verification_badge_pink.webp',
  blue: 'assets/images/verification_badge.webp',
  /** For use on top of pictures. */
  rimmed: 'assets/images/verification_badge_bordered_blue.webp',
  /** For accounts of other services that are linked to a profile. */
  grey: 'assets/images/verification_badge_grey.webp',
} as const;

type Props = { size: number; look?: keyof typeof marks; color?: string; style?: StyleProp<ImageStyle> };

/** The seal of a verified person or circle. */
export function VerifiedMark({ size, look = 'pink', color, style }: Props) {
  return <OmbrelImageAsset name={marks[look]} width={size} color={color} style={style} />;
}
