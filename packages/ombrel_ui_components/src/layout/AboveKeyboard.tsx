import { useState, useSyncExternalStore } from 'react';
import {
  Keyboard,
  Platform,
  useWindowDimensions,
  View,
  type KeyboardEvent,
  type ViewProps,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The keyboard's top edge on the screen. Always tracked, because a page may open while the keyboard is shown. */
let edge = Infinity;
const listeners = new Set<() => void>();

function moveTo(top: number, event: KeyboardEvent) {
  edge = top;
  Keyboard.scheduleLayoutAnimation(event);
  for (const listener of listeners) listener();
}
// Only iPhones report the keyboard beforehand, so that the page can move along with it.
const time = Platform.OS === 'ios' ? 'Will' : 'Did';
Keyboard.addListener(`keyboard${time}Show`, (event) => {
  const { screenY, height } = event.endCoordinates;
  moveTo(height > 0 ? screenY : Infinity, event);
});
Keyboard.addListener(`keyboard${time}Hide`, (event) => moveTo(Infinity, event));

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export const useIsKeyboardOpen = () => useSyncExternalStore(subscribe, () => edge < Infinity);

/**
 * A page, or another view that starts at the top of the screen, that ends above the phone's keyboard. Its content
 * leaves room for the home bar at the bottom, which isn't needed above a keyboard, so the keyboard may cover that room.
 */
export function AboveKeyboard({ style, onLayout, ...rest }: ViewProps) {
  const { bottom } = useSafeAreaInsets();
  const [end, setEnd] = useState(0);
  const top = useSyncExternalStore(subscribe, () => edge);
  // A page above the tab bar ends before the home bar.
  const below = useWindowDimensions().height - end;
  const covered = end - top - Math.max(0, bottom - Math.max(0, below));
  return (
    <View
      {...rest}
      onLayout={(event) => {
        const { y, height } = event.nativeEvent.layout;
        setEnd(y + height);
        onLayout?.(event);
      }}
      style={[style, covered > 0 && { paddingBottom: covered }]}
    />
  );
}
