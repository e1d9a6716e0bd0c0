import { OmbrelButton } from '../buttons/OmbrelButton';
import { colors } from '../theme/colors';
import { OmbrelListTile, type OmbrelListTileProps } from './OmbrelListTile';

type Props = Omit<OmbrelListTileProps, 'trailing'> & {
  isOn: boolean;
  /** Title of the button while `isOn`, such as "remove". */
  onTitle: string;
  offTitle: string;
  onToggle: () => void;
};

/** A row with a button that toggles between two states. */
export function OmbrelToggleListTile({ isOn, onTitle, offTitle, onToggle, ...tile }: Props) {
  return (
    <OmbrelListTile
      height={62}
      {...tile}
      trailing={
        <OmbrelButton
          title={isOn ? onTitle : offTitle}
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
