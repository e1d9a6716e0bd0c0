import { BlurView } from 'expo-blur';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut, LayoutAnimationConfig } from 'react-native-reanimated';
import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from './OmbrelPressable';

type Props = {
  /** For screen readers: what the button does. */
  label: string;
  asset: ImageName;
  onTap?: () => void;
  iconColor?: string;
  iconSize?: number;
  /** Minimal is the bare icon; blurred lets the picture behind it shine through. */
  style?: 'filled' | 'minimal' | 'blurred';
  size?: number;
  backgroundColor?: string;
};

export function OmbrelIconButton(props: Props) {
  const { label, asset, onTap, iconColor = '#FFFFFF', iconSize = 22, style = 'filled', size = 40 } = props;
  const reach = Math.max(0, (44 - (style === 'minimal' ? iconSize : size)) / 2);
  const icon = (
    <LayoutAnimationConfig skipEntering>
      <Animated.View
        key={`${asset} ${iconColor}`}
        entering={FadeIn.duration(300)}
        exiting={FadeOut.duration(300)}
      >
        <OmbrelImageAsset name={asset} height={iconSize} color={iconColor} />
      </Animated.View>
    </LayoutAnimationConfig>
  );
  if (style === 'minimal') {
    return (
      <OmbrelPressable label={label} onTap={onTap} reach={reach}>
        {icon}
      </OmbrelPressable>
    );
  }
  const { backgroundColor = style === 'blurred' ? '#FFFFFF4D' : undefined } = props;
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <OmbrelPressable label={label} onTap={onTap} reach={reach} style={[styles.circle, circle]}>
      {style === 'blurred' && (
        <BlurView intensity={40} style={[StyleSheet.absoluteFill, styles.clip, circle]} />
      )}
      <Animated.View style={[StyleSheet.absoluteFill, circle, { backgroundColor }]} />
      {icon}
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center' },
  clip: { overflow: 'hidden' },
});
