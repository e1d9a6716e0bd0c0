import { useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';
import { OmbrelButton } from './OmbrelButton';

type Props = {
  isFollowing: boolean;
  onTap: () => void;
  color?: string;
  /** The line and the word of those one follows. */
  followingColor?: string;
};

export function FollowButton(props: Props) {
  const { isFollowing, onTap, color = colors.blue[500], followingColor = colors.red[500] } = props;
  const { followAction, followingState } = useUiTexts();
  return (
    <OmbrelButton
      title={isFollowing ? followingState : followAction}
      style="outlined"
      backgroundColor={isFollowing ? 'transparent' : color}
      contentColor={isFollowing ? followingColor : colors.grey[100]}
      borderColor={isFollowing ? followingColor : color}
      borderWidth={2}
      padding={{ left: 24, top: 10, right: 24, bottom: 10 }}
      onTap={onTap}
    />
  );
}
