import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { CircleChanges } from '../../domain/circleChanges';

interface Props {
  name: string;
  description: string;
  descriptionLines: number;
  onChange: (changes: CircleChanges) => void;
}

export function CircleTextFields({ name, description, descriptionLines, onChange }: Props) {
  const { whatsThisCircleCalled, whatsTheCircleAbout } = useStrings();
  return (
    <>
      <OmbrelTextField
        hint={whatsThisCircleCalled}
        value={name}
        fillColor={colors.blueGrey[200]}
        onChanged={(text) => onChange({ name: text })}
      />
      <OmbrelTextField
        hint={whatsTheCircleAbout}
        value={description}
        fillColor={colors.blueGrey[200]}
        minLines={descriptionLines}
        maxLines={descriptionLines}
        onChanged={(text) => onChange({ description: text })}
      />
    </>
  );
}
