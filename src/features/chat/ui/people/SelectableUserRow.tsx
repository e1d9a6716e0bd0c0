import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { PublicUser } from '../../../../core/session/publicUser';
import { PersonFace } from './PersonFace';

interface Props {
  user: PublicUser;
  isSelected: boolean;
  selectedLabel?: string;
  onTap: () => void;
}

export function SelectableUserRow({ user, isSelected, selectedLabel, onTap }: Props) {
  return (
    <OmbrelListTile
      title={user.username}
      height={56}
      leading={<PersonFace person={user} />}
      // Whoever was added for good can't be tapped any more.
      onTap={isSelected && selectedLabel !== undefined ? undefined : onTap}
      trailing={isSelected && <SelectedMark label={selectedLabel} />}
    />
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
