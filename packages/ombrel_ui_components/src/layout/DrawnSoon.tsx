import { useDeferredValue, type ReactElement } from 'react';
import { View } from 'react-native';

type Props = {
  height: number;
  /** For what somebody waits for. */
  atOnce?: boolean;
  children: ReactElement;
};

/** Keeps the place of something and fills it bit by bit, so that a slow phone goes on listening to the finger. */
export function DrawnSoon({ height, atOnce = false, children }: Props) {
  const isDrawn = useDeferredValue(true, atOnce);
  return isDrawn ? children : <View style={{ height }} />;
}
