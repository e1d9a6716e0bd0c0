import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import type { Person } from '../../../../core/session/person';
import { PersonFace } from './PersonFace';

interface Props {
  user: Person;
  /** Stands at the end. */
  children?: ReactNode;
  onTap?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Somebody in a chat. */
export const ChatUserRow = ({ user, children, onTap, style }: Props) => (
  <OmbrelListTile
    title={user.username}
    height={56}
    leading={<PersonFace person={user} />}
    trailing={children}
    onTap={onTap}
    style={style}
  />
);
