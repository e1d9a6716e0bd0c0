import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { useBusy } from 'ombrel_ui_components/src/buttons/useBusy';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Person } from '../../../../core/session/person';
import { ChatUserRow } from './ChatUserRow';

interface Props {
  user: Person;
  isSelected: boolean;
  selectedLabel?: string;
  /** If it returns a promise, the row shows a loader until that has settled. */
  onTap: () => unknown;
}

export function SelectableUserRow({ user, isSelected, selectedLabel, onTap }: Props) {
  const { isBusy, run } = useBusy();
  return (
    // With `selectedLabel`, another tap can't deselect the user.
    <ChatUserRow
      user={user}
      onTap={isSelected && selectedLabel !== undefined ? undefined : () => void run(async () => onTap())}
      selected={isSelected}
    >
      {isSelected ? <SelectedMark label={selectedLabel} /> : isBusy && <OmbrelLoader />}
    </ChatUserRow>
  );
}

const SelectedMark = ({ label }: { label?: string }) =>
  label === undefined ? (
    <OmbrelImageAsset name="assets/images/checkbox_square.webp" width={24} />
  ) : (
    <OmbrelText variant="regular14" color={colors.grey[600]}>
      {label}
    </OmbrelText>
  );
