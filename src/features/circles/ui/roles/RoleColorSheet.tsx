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

const selectableColors = (Object.keys(roleColors) as RoleColor[]).filter(
  (name) => name !== 'none' && name !== 'black',
);

export function RoleColorSheet({ color, onPick, onClose }: Props) {
  const [selectedColor, setSelectedColor] = useState(roleColorByName(color));
  const { colorPicker, resetAction, doneButton, closeAction } = useStrings();
  const reset = () => {
    if (selectedColor !== roleColorByName(color)) onPick(color);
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
        choices={selectableColors}
        keyOf={(name) => name}
        selected={selectedColor}
        renderChoice={(name, isSelected) => (
          <ColorSwatchCircle
            label={name}
            color={roleColors[name].color}
            isSelected={isSelected}
            onSelect={() => {
              setSelectedColor(name);
              onPick(name);
            }}
          />
        )}
      />
    </ConfirmSheet>
  );
}
