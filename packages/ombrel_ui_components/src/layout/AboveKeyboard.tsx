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
let currentKeyboardTop = Infinity;
const listeners = new Set<() => void>();

function setKeyboardTop(top: number, event: KeyboardEvent) {
  currentKeyboardTop = top;
  Keyboard.scheduleLayoutAnimation(event);
  for (const listener of listeners) listener();
}
// Only iPhones report the keyboard before it moves, so that the page can move along with it.
const eventTime = Platform.OS === 'ios' ? 'Will' : 'Did';
Keyboard.addListener(`keyboard${eventTime}Show`, (event) => {
  const { screenY, height } = event.endCoordinates;
  setKeyboardTop(height > 0 ? screenY : Infinity, event);
});
Keyboard.addListener(`keyboard${eventTime}Hide`, (event) => setKeyboardTop(Infinity, event));

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export const useIsKeyboardOpen = () => useSyncExternalStore(subscribe, () => currentKeyboardTop < Infinity);

/**
 * A page that ends above the phone's keyboard. Also works for other views that start at the top of the screen. The
 * keyboard may cover the empty space that the content reserves for the phone's home bar.
 */
export function AboveKeyboard({ style, onLayout, ...rest }: ViewProps) {
  const { bottom } = useSafeAreaInsets();
  const [viewBottom, setViewBottom] = useState(0);
  const keyboardTop = useSyncExternalStore(subscribe, () => currentKeyboardTop);
  // A page above the tab bar ends before the home bar.
  const spaceBelow = useWindowDimensions().height - viewBottom;
  const coveredHeight = viewBottom - keyboardTop - Math.max(0, bottom - Math.max(0, spaceBelow));
  return (
    <View
      {...rest}
      onLayout={(event) => {
        const { y, height } = event.nativeEvent.layout;
        setViewBottom(y + height);
        onLayout?.(event);
      }}
      style={[style, coveredHeight > 0 && { paddingBottom: coveredHeight }]}
    />
  );
}
