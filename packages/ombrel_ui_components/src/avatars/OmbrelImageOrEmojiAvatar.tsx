import type { ReactNode } from 'react';
import { colors } from '../theme/colors';
import { OmbrelAvatar } from './OmbrelAvatar';

export type OmbrelImageOrEmojiAvatarProps = {
  /** If empty, the emoji is shown. */
  imageUrl: string;
  emoji: string;
  size: number;
  emojiSize?: number;
  /** Only used behind an emoji. */
  backgroundColor?: string;
  isVerified?: boolean;
  /** Shown if there is neither a picture nor an emoji. A smiley by default. */
  fallback?: ReactNode;
  ringColor?: string;
  ringRatio?: number;
};

/** The avatar of a circle, a pod or a slice: its picture, or else its emoji. */
export function OmbrelImageOrEmojiAvatar(props: OmbrelImageOrEmojiAvatarProps) {
  const { imageUrl, emoji, backgroundColor = colors.blue[200], fallback, ...look } = props;
  if (imageUrl !== '') return <OmbrelAvatar {...look} image={imageUrl} />;
  const source = { type: 'emoji', text: emoji } as const;
  return <OmbrelAvatar {...look} image={source} backgroundColor={backgroundColor} fallback={fallback} />;
}
