import { useUiTexts } from '../OmbrelUiProvider';
import { StatusToggleButton } from './StatusToggleButton';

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
    <StatusToggleButton
      title={isFollowing ? followingState : followAction}
      isOn={isFollowing}
      color={color}
      activeColor={followingColor}
      onTap={onTap}
    />
  );
}
