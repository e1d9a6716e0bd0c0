import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = {
  /** Describes the count and the action to screen readers. */
  label: string;
  icon: ImageName;
  count: number;
  onTap: () => void;
  color?: string;
  iconColor?: string;
  isOn?: boolean;
};

/** An icon with a count, such as the likes of a comment. */
export function IconCountChip({
  label,
  icon,
  count,
  onTap,
  color = colors.grey[600],
  iconColor = color,
  isOn,
}: Props) {
  return (
    <OmbrelPressable label={`${label}, ${count}`} selected={isOn} hitSlop={10} onTap={onTap} style={chip}>
      <OmbrelImageAsset name={icon} width={18} height={18} color={iconColor} />
      <OmbrelText variant="light12" color={color}>
        {count}
      </OmbrelText>
    </OmbrelPressable>
  );
}

const chip = { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 24 } as const;
