import { useRef } from 'react';
import { useUiTexts } from '../OmbrelUiProvider';
import { StandingButton } from './StandingButton';

type Props = {
  isFollowing: boolean;
  onTap: () => void;
  color?: string;
  /** The line and the word of those one follows. */
  followingColor?: string;
};

/** The second of two quick taps comes sooner, and would undo the first. */
const doubleTap = 500;

export function FollowButton({ isFollowing, onTap, color, followingColor }: Props) {
  const { followAction, followingState } = useUiTexts();
  const lastTap = useRef(0);
  const tap = () => {
    const now = Date.now();
    if (now - lastTap.current >= doubleTap) onTap();
    lastTap.current = now;
  };
  return (
    <StandingButton
      title={isFollowing ? followingState : followAction}
      isSo={isFollowing}
      color={color}
      soColor={followingColor}
      onTap={tap}
    />
  );
}
