import { PlainView } from '../layout/PlainView';
import { OmbrelPressable, type OmbrelPressableProps } from './OmbrelPressable';

/** A plain view where there is nothing to do, so that screen readers don't tell of a button out of order. */
export function MaybePressable(props: OmbrelPressableProps) {
  const { onTap, onDoubleTap, onLongPress, style, children } = props;
  if (onTap || onDoubleTap || onLongPress) return <OmbrelPressable {...props} />;
  return <PlainView style={style}>{children}</PlainView>;
}
