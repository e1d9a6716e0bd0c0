import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { useFieldFocus } from 'ombrel_ui_components/src/inputs/useFieldFocus';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';

interface Props {
  name: string;
  onChanged: (name: string) => void;
}

/** The field for the name of a new group. */
export function ChatNameField({ name, onChanged }: Props) {
  const { groupNameOptional } = useStrings();
  const { isFocused, focusProps } = useFieldFocus();
  return (
    <OmbrelTextField
      hint={groupNameOptional}
      value={name}
      onChanged={onChanged}
      {...focusProps}
      fillColor={isFocused && name !== '' ? colors.grey[100] : colors.grey[200]}
      border={{ width: 1, color: colors.accent }}
    />
  );
}
