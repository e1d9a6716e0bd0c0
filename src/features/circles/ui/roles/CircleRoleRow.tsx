import type { ReactNode } from 'react';
import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { CircleCustomRole } from '../../domain/circleRoles';
import { readableRoleColor } from '../../domain/roleColors';

/** A role in its own color, with buttons or a checkbox at the end. */
export function CircleRoleRow({ role, trailing }: { role: CircleCustomRole; trailing?: ReactNode }) {
  const { name, emoji, color } = role;
  // The default role, which every member holds, has no emoji.
  const shownEmoji = emoji || '👥';
  return (
    <OmbrelListTile
      title={name}
      titleStyle={{ color: readableRoleColor(color) }}
      height={56}
      leading={
        <OmbrelAvatar
          image={{ type: 'emoji', text: shownEmoji }}
          size={40}
          backgroundColor={colors.blueGrey[200]}
        />
      }
      trailing={trailing}
    />
  );
}
