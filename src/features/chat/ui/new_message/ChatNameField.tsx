import { useState } from 'react';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';

interface Props {
  name: string;
  onChanged: (name: string) => void;
}

/** What a new group shall be called. */
export function ChatNameField({ name, onChanged }: Props) {
  const { groupNameOptional } = useStrings();
  const [isWriting, setWriting] = useState(false);
  return (
    <OmbrelTextField
      hint={groupNameOptional}
      value={name}
      onChanged={onChanged}
      onFocus={() => setWriting(true)}
      onBlur={() => setWriting(false)}
      fillColor={isWriting && name !== '' ? colors.grey[100] : colors.grey[200]}
      border={{ width: 1, color: colors.blue[500] }}
    />
  );
}
