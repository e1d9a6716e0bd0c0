import { OmbrelButton } from '../buttons/OmbrelButton';
import { colors } from '../theme/colors';
import { OmbrelListTile, type OmbrelListTileProps } from '../rows/OmbrelListTile';

type Props = Omit<OmbrelListTileProps, 'trailing'> & {
  isOn: boolean;
  /** Title of the button while `isOn`, such as "remove". */
  activeTitle: string;
  inactiveTitle: string;
  onToggle: () => void;
};

/** A row with a button that toggles between two states. */
export function OmbrelToggleListTile({ isOn, activeTitle, inactiveTitle, onToggle, ...tile }: Props) {
  return (
    <OmbrelListTile
      height={62}
      {...tile}
      trailing={
        <OmbrelButton
          title={isOn ? activeTitle : inactiveTitle}
          style="outlined"
          backgroundColor={isOn ? colors.grey[100] : colors.accent}
          contentColor={isOn ? colors.red[500] : colors.grey[100]}
          borderColor={isOn ? colors.red[500] : colors.accent}
          borderWidth={2}
          padding={{ left: 16, top: 10, right: 16, bottom: 10 }}
          onTap={onToggle}
        />
      }
    />
  );
}
