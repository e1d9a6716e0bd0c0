import type { ReactNode } from 'react';
import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Person } from '../../../../core/session/person';
import { openUserProfile } from '../../domain/openUserProfile';

/** Somebody in a list, and what can be done with them. A tap leads to their profile. */
export const PersonRow = ({ person, trailing }: { person: Person; trailing: ReactNode }) => (
  <OmbrelListTile
    title={person.username}
    height={60}
    onTap={() => void openUserProfile(person.id)}
    leading={
      <OmbrelAvatar
        image={person.profileImage}
        size={40}
        backgroundColor={colors.lightBlue[100]}
        isVerified={person.isVerified}
      />
    }
    trailing={trailing}
  />
);
