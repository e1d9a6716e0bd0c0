import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Person } from '../../../../core/session/person';
import { ChatUserRow } from './ChatUserRow';

interface Props {
  user: Person;
  isSelected: boolean;
  isPending: boolean;
  selectedLabel?: string;
  onTap: () => void;
}

export const SelectableUserRow = ({ user, isSelected, isPending, selectedLabel, onTap }: Props) => (
  // With `selectedLabel`, another tap can't deselect the user.
  <ChatUserRow
    user={user}
    onTap={isSelected && selectedLabel !== undefined ? undefined : onTap}
    selected={isSelected}
  >
    {isSelected ? <SelectedMark label={selectedLabel} /> : isPending && <OmbrelLoader />}
  </ChatUserRow>
);

const SelectedMark = ({ label }: { label?: string }) =>
  label === undefined ? (
    <OmbrelImageAsset name="assets/images/checkbox_square.webp" width={24} />
  ) : (
    <OmbrelText variant="regular14" color={colors.grey[600]}>
      {label}
    </OmbrelText>
  );
