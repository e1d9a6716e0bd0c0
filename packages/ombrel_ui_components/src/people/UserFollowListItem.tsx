import type { ReactNode } from 'react';
import { PersonAvatar } from '../avatars/PersonAvatar';
import { FollowButton } from '../buttons/FollowButton';
import { OmbrelListTile } from '../rows/OmbrelListTile';
import { colors } from '../theme/colors';

type ListedUser = { id: string; username: string; profileImage: string; isVerified: boolean };

type Props = {
  user: ListedUser;
  /** Black unless a role colours it. */
  nameColor?: string;
  isFollowing: boolean;
  /** Left out for the signed-in user, who can't follow themselves. */
  onFollowTap?: () => void;
  /** Stands in the place of the follow button. */
  trailing?: ReactNode;
  onOpen: () => void;
};

/** Somebody in a list, and whether one follows them. */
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
