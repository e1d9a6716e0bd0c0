import { useUiTexts } from '../OmbrelUiProvider';
import { StandingButton } from './StandingButton';

type Props = {
  isFollowing: boolean;
  onTap: () => void;
  color?: string;
  /** The line and the word of those one follows. */
  followingColor?: string;
};

export function FollowButton({ isFollowing, onTap, color, followingColor }: Props) {
  const { followAction, followingState } = useUiTexts();
  return (
    <StandingButton
      title={isFollowing ? followingState : followAction}
      isSo={isFollowing}
      color={color}
      soColor={followingColor}
      onTap={onTap}
    />
  );
}
