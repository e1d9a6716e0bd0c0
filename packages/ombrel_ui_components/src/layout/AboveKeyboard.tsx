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

/** Where the keyboard begins on the screen. Listened to all the time, since a page may come while it is open. */
let edge = Infinity;
const listeners = new Set<() => void>();

function moveTo(top: number, event: KeyboardEvent) {
  edge = top;
  Keyboard.scheduleLayoutAnimation(event);
  for (const listener of listeners) listener();
}
// Only iPhones tell beforehand, so that the page can move along.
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
 * A page, or whatever else begins at the top of the screen, that ends above the phone's keyboard. What stands at its
 * lower end leaves room for the home bar; over a keyboard there is none, so that room may lie behind it.
 */
export function AboveKeyboard({ style, onLayout, ...rest }: ViewProps) {
  const { bottom } = useSafeAreaInsets();
  const [end, setEnd] = useState(0);
  const top = useSyncExternalStore(subscribe, () => edge);
  // Above the tabs a page ends before the home bar.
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
