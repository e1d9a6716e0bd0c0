import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from './OmbrelPressable';
import { colors } from '../theme/colors';

type Props = {
  /** For screen readers: what the button does. */
  label: string;
  asset: ImageName;
  onTap?: () => void;
  backgroundColor?: string;
  iconColor?: string;
  cornerRadius?: number;
  padding?: number;
};

/** The square button with a picture in top bars and beside fields. */
export function OmbrelImageButton(props: Props) {
  const { label, asset, onTap, backgroundColor, iconColor = colors.blueGrey[800] } = props;
  const { cornerRadius = 12, padding = 12 } = props;
  const box = { width: 48, height: 48, padding, borderRadius: cornerRadius, backgroundColor };
  return (
    <OmbrelPressable label={label} onTap={onTap} style={box}>
      <OmbrelImageAsset name={asset} width={48 - 2 * padding} height={48 - 2 * padding} color={iconColor} />
    </OmbrelPressable>
  );
}
