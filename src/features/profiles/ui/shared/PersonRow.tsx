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
  /** Without it a tap leads to their profile. */
  onTap?: () => void;
}

/** Somebody in a list, and what can be done with them. */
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
    // Lists use their rows again for others. A button that is still at work isn't theirs.
    trailing={<Fragment key={person.id}>{trailing}</Fragment>}
  />
);
