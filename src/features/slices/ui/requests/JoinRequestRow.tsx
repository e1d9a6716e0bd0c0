import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import type { Id } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';
import { useStrings } from '../../../../localization/strings';
import { PersonRow } from '../../../profiles/ui/shared/PersonRow';

interface Props {
  user: Person;
  onApprove: (userId: Id) => Promise<void>;
}

export function JoinRequestRow({ user, onApprove }: Props) {
  const { approve } = useStrings();
  return (
    <PersonRow
      person={user}
      trailing={<OmbrelBusyButton title={approve} padding={padding} onTap={() => onApprove(user.id)} />}
    />
  );
}

const padding = { left: 24, top: 10, right: 24, bottom: 10 };
