import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import type { Person } from '../../../../core/session/person';

interface Props {
  user: Person;
  /** Shown at the end of the row. */
  children?: ReactNode;
  onTap?: () => void;
  selected?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const ChatUserRow = ({ user, children, onTap, selected, style }: Props) => (
  <OmbrelListTile
    title={user.username}
    height={56}
    leading={<PersonAvatar person={user} size={40} backgroundColor="#F1F7FC" isVerified={user.isVerified} />}
    trailing={children}
    onTap={onTap}
    selected={selected}
    style={style}
  />
);
