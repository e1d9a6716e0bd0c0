import { Dimensions, type ScaledSize } from 'react-native';

export type PhoneSize = 'small' | 'medium' | 'large';
export type ScreenSize = Pick<ScaledSize, 'width' | 'height'>;

export function screenWidthClass({ width }: ScreenSize): PhoneSize {
  if (width <= 375) return 'small';
  return width <= 390 ? 'medium' : 'large';
}

export function logicalScreenSize(): ScreenSize {
  const { width, height } = Dimensions.get('window');
  return { width, height };
}
