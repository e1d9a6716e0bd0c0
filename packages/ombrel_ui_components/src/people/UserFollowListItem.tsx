import type { ReactNode } from 'react';
import { PersonAvatar } from '../avatars/PersonAvatar';
import { FollowButton } from '../buttons/FollowButton';
import { OmbrelListTile } from '../rows/OmbrelListTile';
import { colors } from '../theme/colors';

type ListedUser = { id: string; username: string; profileImage: string; isVerified: boolean };

type Props = {
  user: ListedUser;
  /** The color of the user's role. Black by default. */
  nameColor?: string;
  isFollowing: boolean;
  /** Omitted for the signed-in user, who can't follow themselves. */
  onFollowTap?: () => void;
  /** Replaces the follow button. */
  trailing?: ReactNode;
  onOpen: () => void;
};

/** A person in a list, with a follow button. */
export function UserFollowListItem(props: Props) {
  const { user, nameColor, isFollowing, onFollowTap, trailing, onOpen } = props;
  return (
    <OmbrelListTile
      title={user.username}
      titleStyle={nameColor !== undefined && { color: nameColor }}
      height={56}
      onTap={onOpen}
      leading={
        <PersonAvatar
          person={user}
          size={40}
          backgroundColor={colors.lightBlue[100]}
          isVerified={user.isVerified}
        />
      }
      trailing={trailing ?? (onFollowTap && <FollowButton isFollowing={isFollowing} onTap={onFollowTap} />)}
    />
  );
}
