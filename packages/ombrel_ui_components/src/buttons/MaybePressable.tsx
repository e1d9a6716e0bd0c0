import { View } from 'react-native';
import { OmbrelPressable, type OmbrelPressableProps } from './OmbrelPressable';

/** A plain view where there is nothing to do, so that screen readers don't tell of a button out of order. */
export function MaybePressable({ onTap, style, children, ...rest }: OmbrelPressableProps) {
  if (!onTap) return <View style={style}>{children}</View>;
  return (
    <OmbrelPressable onTap={onTap} style={style} {...rest}>
      {children}
    </OmbrelPressable>
  );
}
