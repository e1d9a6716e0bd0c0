import { useState } from 'react';
import { ColorSwatchCircle } from 'ombrel_ui_components/src/inputs/ColorSwatchCircle';
import { OmbrelChoiceGrid } from 'ombrel_ui_components/src/inputs/OmbrelChoiceGrid';
import { ConfirmSheet } from 'ombrel_ui_components/src/sheets/ConfirmSheet';
import { useStrings } from '../../../../localization/strings';
import { roleColorByName, roleColors, type RoleColor } from '../../domain/roleColors';

interface Props {
  /** The role's current color. */
  color: string;
  /** Called with each tap, not only when the sheet closes. */
  onPick: (color: string) => void;
  onClose: () => void;
}

const palette = (Object.keys(roleColors) as RoleColor[]).filter(
  (name) => name !== 'none' && name !== 'black',
);

export function RoleColorSheet({ color, onPick, onClose }: Props) {
  const [chosen, setChosen] = useState(roleColorByName(color));
  const { colorPicker, resetAction, doneButton, closeAction } = useStrings();
  const reset = () => {
    if (chosen !== roleColorByName(color)) onPick(color);
    onClose();
  };
  return (
    <ConfirmSheet
      title={colorPicker}
      titleAction={{ label: resetAction, onTap: reset }}
      primary={{ label: doneButton, onTap: onClose, isHarmless: true }}
      secondary={{ label: closeAction, onTap: onClose }}
    >
      <OmbrelChoiceGrid
        label={colorPicker}
        choices={palette}
        keyOf={(name) => name}
        selected={chosen}
        renderChoice={(name, isSelected) => (
          <ColorSwatchCircle
            label={name}
            color={roleColors[name].color}
            isSelected={isSelected}
            onSelect={() => {
              setChosen(name);
              onPick(name);
            }}
          />
        )}
      />
    </ConfirmSheet>
  );
}
