import { View, type PointerEvent as ViewPointerEvent, type ViewStyle } from 'react-native';
import type { OmbrelSwipeDetector as Native } from './OmbrelSwipeDetector';

/** Follows the pointer itself: the library that phones need for it would be a fifth of the first download. */
export const OmbrelSwipeDetector: typeof Native = ({
  onSwipeLeft,
  onSwipeRight,
  threshold = 20,
  children,
}) => {
  const follow = ({ nativeEvent: start }: ViewPointerEvent) => {
    const over = new AbortController();
    const listening = { capture: true, signal: over.signal };
    const move = ({ clientX, clientY, pointerId }: PointerEvent) => {
      if (pointerId !== start.pointerId) return;
      const [aside, down] = [clientX - start.clientX, clientY - start.clientY];
      if (Math.max(Math.abs(aside), Math.abs(down)) < threshold) return;
      over.abort();
      swallowNextClick();
      if (Math.abs(down) >= threshold) return;
      if (aside > 0) onSwipeRight();
      else onSwipeLeft();
    };
    window.addEventListener('pointermove', move, listening);
    window.addEventListener('pointerup', () => over.abort(), listening);
    window.addEventListener('pointercancel', () => over.abort(), listening);
  };
  return (
    <View onPointerDown={follow} style={styles.area}>
      {children}
    </View>
  );
};

/** Browsers take the end of a drag for a click on what lay under its start. */
function swallowNextClick() {
  const swallow = (event: Event) => event.stopPropagation();
  window.addEventListener('click', swallow, true);
  const end = () => setTimeout(() => window.removeEventListener('click', swallow, true));
  window.addEventListener('pointerup', end, { capture: true, once: true });
}

/** Sideways moves are ours; the browser scrolls up and down. */
const styles = { area: { touchAction: 'pan-y' } as ViewStyle };
