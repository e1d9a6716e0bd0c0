import { StyleSheet } from 'react-native';
import { FrostedGlass } from '../images/FrostedGlass';
import { FadeOnChange } from '../motion/FadeOnChange';
import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelLoader } from '../signs/OmbrelLoader';
import { OmbrelPressable } from './OmbrelPressable';
import { keepOwnColors } from '../theme/keepOwnColors';

type Props = {
  /** For screen readers: what the button does. */
  label: string;
  asset: ImageName;
  onTap?: () => void;
  iconColor?: string;
  iconSize?: number;
  /** `minimal` shows only the icon, `blurred` has a translucent background for use on pictures. */
  style?: 'filled' | 'minimal' | 'blurred';
  size?: number;
  backgroundColor?: string;
  /** Shows a loader in place of the icon. */
  busy?: boolean;
};

export function OmbrelIconButton(props: Props) {
  const { label, asset, onTap, iconColor = '#FFFFFF', iconSize = 22, style = 'filled' } = props;
  const { size = 40, backgroundColor, busy } = props;
  const hitSlop = Math.max(0, (44 - (style === 'minimal' ? iconSize : size)) / 2);
  const icon = busy ? (
    <OmbrelLoader size={iconSize} color={iconColor} />
  ) : (
    <FadeOnChange contentKey={`${asset} ${iconColor}`}>
      <OmbrelImageAsset name={asset} height={iconSize} color={iconColor} />
    </FadeOnChange>
  );
  if (style === 'minimal') {
    return (
      <OmbrelPressable label={label} busy={busy} onTap={onTap} hitSlop={hitSlop}>
        {icon}
      </OmbrelPressable>
    );
  }
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <OmbrelPressable
      label={label}
      busy={busy}
      onTap={onTap}
      hitSlop={hitSlop}
      style={[styles.circle, circle, style === 'filled' && { backgroundColor }]}
    >
      {style === 'blurred' && <FrostedGlass color={backgroundColor ?? '#FFFFFF4D'} radius={size / 2} />}
      {icon}
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  circle: { ...keepOwnColors, alignItems: 'center', justifyContent: 'center' },
});
