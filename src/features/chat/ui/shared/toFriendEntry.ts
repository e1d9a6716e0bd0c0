import type { FriendEntry } from 'ombrel_ui_components/src/people/FriendRow';
import type { MentionUser } from '../../domain/mentions';

/** Converts a suggested user for a `FriendRow`. */
export const toFriendEntry = ({
  id,
  name,
  avatar,
  userType,
  phoneNumber,
  followersCount,
}: MentionUser): FriendEntry => ({
  id,
  name,
  avatarUrl: avatar,
  ...(userType === 'CONTACT'
    ? { source: 'contact', phoneLabel: phoneNumber }
    : { source: 'ombrel', followers: followersCount || undefined }),
});
