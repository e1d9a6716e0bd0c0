import type { ReactNode } from 'react';
import { colors } from '../theme/colors';
import { OmbrelAvatar } from './OmbrelAvatar';

export type OmbrelImageOrEmojiAvatarProps = {
  /** Empty when there is no picture; then the emoji stands for it. */
  imageUrl: string;
  emoji: string;
  size: number;
  emojiSize?: number;
  /** Only seen behind an emoji. */
  backgroundColor?: string;
  isVerified?: boolean;
  /** Stands in where there is neither; a smiley unless it is given. */
  fallback?: ReactNode;
  ringColor?: string;
  ringRatio?: number;
};

/** The face of a circle, a pod or a slice: its picture, else its emoji. */
export function OmbrelImageOrEmojiAvatar(props: OmbrelImageOrEmojiAvatarProps) {
  const { imageUrl, emoji, backgroundColor = colors.blue[200], fallback, ...look } = props;
  if (imageUrl !== '') return <OmbrelAvatar {...look} image={imageUrl} />;
  const source = { type: 'emoji', text: emoji } as const;
  return <OmbrelAvatar {...look} image={source} backgroundColor={backgroundColor} fallback={fallback} />;
}
