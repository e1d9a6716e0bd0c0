import { Fragment, type ReactNode } from 'react';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Person } from '../../../../core/session/person';
import { openUserProfile } from '../../domain/openUserProfile';

interface Props {
  person: Person;
  trailing: ReactNode;
  height?: number;
  /** By default, opens the user's profile. */
  onTap?: () => void;
}

/** A user in a list, with a button at the end. */
export const PersonRow = ({ person, trailing, height = 60, onTap }: Props) => (
  <OmbrelListTile
    title={person.username}
    height={height}
    onTap={onTap ?? (() => void openUserProfile(person.id))}
    leading={
      <PersonAvatar
        person={person}
        size={40}
        backgroundColor={colors.lightBlue[100]}
        isVerified={person.isVerified}
      />
    }
    // Lists reuse rows for other users, who need a button that isn't busy for the previous one.
    trailing={<Fragment key={person.id}>{trailing}</Fragment>}
  />
);
