import { useUiTexts } from '../OmbrelUiProvider';
import { StandingButton } from './StandingButton';

type Props = {
  isFollowing: boolean;
  onTap: () => void;
  color?: string;
  /** Color of the border and title if the user already follows the person. */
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
