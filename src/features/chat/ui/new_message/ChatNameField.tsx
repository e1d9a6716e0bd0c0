import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { useWritingIn } from 'ombrel_ui_components/src/inputs/useWritingIn';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';

interface Props {
  name: string;
  onChanged: (name: string) => void;
}

/** The field for the name of a new group. */
export function ChatNameField({ name, onChanged }: Props) {
  const { groupNameOptional } = useStrings();
  const { isWriting, watching } = useWritingIn();
  return (
    <OmbrelTextField
      hint={groupNameOptional}
      value={name}
      onChanged={onChanged}
      {...watching}
      fillColor={isWriting && name !== '' ? colors.grey[100] : colors.grey[200]}
      border={{ width: 1, color: colors.accent }}
    />
  );
}
