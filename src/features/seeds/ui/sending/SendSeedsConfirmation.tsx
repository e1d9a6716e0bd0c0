import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { ConfirmSheet } from 'ombrel_ui_components/src/sheets/ConfirmSheet';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Person } from '../../../../core/session/person';
import { useStrings } from '../../../../localization/strings';

interface Props {
  circleName: string;
  recipient: Person;
  amount: number;
  onConfirm: () => Promise<void>;
  onCancel: () => void;
}

export function SendSeedsConfirmation({ circleName, recipient, amount, onConfirm, onCancel }: Props) {
  const { sendSeedsTo, sendSeedsConfirm, yesSend, cancel } = useStrings();
  return (
    <ConfirmSheet
      title={sendSeedsTo}
      text={sendSeedsConfirm(amount, circleName)}
      primary={{ label: yesSend, onTap: onConfirm, isHarmless: true }}
      secondary={{ label: cancel, onTap: onCancel }}
    >
      <OmbrelListTile
        title={recipient.username}
        height={75}
        leading={<PersonAvatar person={recipient} size={40} backgroundColor={colors.lightBlue[100]} />}
        style={{ paddingHorizontal: 0 }}
      />
    </ConfirmSheet>
  );
}
