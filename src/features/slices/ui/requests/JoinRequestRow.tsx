import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';
import { useStrings } from '../../../../localization/strings';
import { openUserProfile } from '../../../profiles/domain/openUserProfile';

interface Props {
  user: Person;
  onApprove: (userId: Id) => Promise<void>;
}

export function JoinRequestRow({ user, onApprove }: Props) {
  const { approve } = useStrings();
  return (
    <OmbrelListTile
      height={56}
      title={user.username}
      leading={
        <OmbrelAvatar
          image={user.profileImage}
          size={40}
          backgroundColor={colors.lightBlue[100]}
          isVerified={user.isVerified}
        />
      }
      trailing={<OmbrelBusyButton title={approve} padding={padding} onTap={() => onApprove(user.id)} />}
      onTap={() => void openUserProfile(user.id)}
    />
  );
}

const padding = { left: 24, top: 10, right: 24, bottom: 10 };
