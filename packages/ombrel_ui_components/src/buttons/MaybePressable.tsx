import { PlainView } from '../layout/PlainView';
import { OmbrelPressable, type OmbrelPressableProps } from './OmbrelPressable';

/** Renders a plain view if there is no action, so that screen readers don't announce a disabled button. */
export function MaybePressable(props: OmbrelPressableProps) {
  const { onTap, onDoubleTap, onLongPress, style, children } = props;
  if (onTap || onDoubleTap || onLongPress) return <OmbrelPressable {...props} />;
  return <PlainView style={style}>{children}</PlainView>;
}
